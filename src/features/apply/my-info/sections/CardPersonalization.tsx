import { useWatch } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { FormSlider } from '@/forms/form';
import { useLoad } from '@/hooks';
import { VStack } from '@/kit';
import { buildSettings } from '@/platform/buildSettings';
import { LimitPreference } from '../../card/LimitPreference';
import { type LimitRange, limitsOf, limitWithin } from '../../card/limits';
import { NameOnCard } from '../../card/NameOnCard';
import { askForLimits } from '../../card/useLimitRange';
import { useLimitsShown } from '../../card/useLimitsShown';
import { mainProduct } from '../../flow/mainProduct';
import type { SectionProps } from '../myInfoValues';

type CardPersonalizationProps = SectionProps & {
  /** The product has one limit for all. */
  isFixedLimit: boolean;
  /** What is asked for. The other part stays in the form with what it began with. */
  section?: 'all' | 'limit' | 'name';
};

/** Lets the applicant choose a limit and the name on the card. */
export function CardPersonalization({
  myInfoData,
  control,
  isFixedLimit,
  section = 'all',
}: CardPersonalizationProps) {
  const face = useAppSelector(({ cardApply }) => cardApply.applyExtraParms?.selCardFaceCode);
  const limits = useLimits();
  const determineLimitFlag = useWatch({ control, name: 'determineLimitFlag' });
  useLimitsShown(isFixedLimit ? undefined : limits);

  return (
    <VStack style={styles.cards}>
      {!isFixedLimit && (
        <LimitPreference
          control={control}
          defaultValue={myInfoData.preCreditLimit ? 'N' : 'Y'}
          isHidden={section === 'name'}
        >
          {determineLimitFlag === 'N' && (
            <FormSlider
              control={control}
              name="preCreditLimit"
              limitData={limits}
              defaultValue={limitWithin(limits, myInfoData.preCreditLimit)}
            />
          )}
        </LimitPreference>
      )}
      <NameOnCard
        control={control}
        defaultValue={myInfoData.preNameOnCard}
        isHidden={section === 'limit'}
        radius={4}
        hasBlackText={() => face === buildSettings.lightCardFace}
      />
    </VStack>
  );
}

/** The product's own limits, until the server has told better ones where it leaves them open. */
function useLimits(): LimitRange {
  const product = useAppSelector(({ cardApply }) => mainProduct(cardApply.appliedRovuv));
  const isOpen = product?.preCreditLimitStep === 0;
  const { data } = useLoad(async (post) => (isOpen ? askForLimits(post) : undefined));
  return data ?? limitsOf(product);
}

const styles = StyleSheet.create({ cards: { gap: 16 } });
