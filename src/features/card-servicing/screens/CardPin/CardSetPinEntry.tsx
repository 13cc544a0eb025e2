/*
 * Works out how many digits the card's PIN has, takes them through PinPage and passes PIN and
 * length on together, so that the second entry expects the same number.
 */
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { PinPage } from './PinPage';

const USUAL_LENGTH = 6;

/** Takes the new PIN, which the next screen takes once more. */
export function CardSetPinEntry({ navigation }: RouteScreenProps<'CardSetPinEntry'>) {
  return (
    <OfSelectedCard>
      {({ pinLength }) => {
        // A pinLength of 0 counts as not given, hence || and not ??: 0 gives 6, while 4 stays 4.
        const length = pinLength || USUAL_LENGTH;
        return (
          <PinPage
            heading="card_newCardPin"
            length={length}
            buttonText="common_next"
            onEnter={(newPin) => navigation.navigate('CardSetPin', { newPin, length })}
          />
        );
      }}
    </OfSelectedCard>
  );
}
