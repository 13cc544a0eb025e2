/*
 * Shows the present receiver in a tappable box and owns the sheet that offers the others. The only
 * state here is whether that sheet is open. A choice passes straight through to the callbacks of
 * the tab, and the box changes once the new receiver comes back down as a prop.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { Currency } from '@/engine/store/records/currency';
import { AccountName } from '@/features/account/offers/AccountName';
import { useLocalization } from '@/hooks';
import { ArrowDownIcon, Text } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import type { Receiving } from '../../receiving';
import { ReceiverSheet } from './ReceiverSheet';
import { ReceivingCard } from './ReceivingCard';

type ReceiverBoxProps = {
  receiving: Receiving;
  /**
   * Takes the complete next state, receiver and position together, because it replaces the current
   * one.
   */
  onReceive: (next: Receiving) => void;
  /** The account of this currency was chosen, and can't be used without its terms. */
  onAskForTerms: (currency: Currency) => void;
};

/** What the money arrives on. A tap offers the others. */
export function ReceiverBox({ receiving, onReceive, onAskForTerms }: ReceiverBoxProps) {
  const { t } = useLocalization();
  const [isChoosing, setChoosing] = useState(false);
  // The flag tells what selPayeeObj is: a card when set, otherwise an account, of which only the
  // currency is shown. The two must be read as a pair.
  const { creditTabsFlag, selPayeeObj } = receiving.receiver;
  // The sheet stands beside the pressable and not inside it, so its rows are not nested in the
  // box's own press area.
  return (
    <>
      <DimmingPressable onPress={() => setChoosing(true)} style={styles.box}>
        <View style={styles.texts}>
          <Text variant="body-sm" color="text-sec">
            {t('receive_account')}
          </Text>
          {creditTabsFlag ? (
            <ReceivingCard card={selPayeeObj} />
          ) : (
            <AccountName currency={selPayeeObj.currency} />
          )}
        </View>
        <ArrowDownIcon width={16} color="icon-default" />
      </DimmingPressable>
      <ReceiverSheet
        isOpen={isChoosing}
        onClose={() => setChoosing(false)}
        receiving={receiving}
        onReceive={onReceive}
        onAskForTerms={onAskForTerms}
      />
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: radius.s,
    backgroundColor: colors.background.white,
  },
  texts: { flex: 1, gap: 4 },
});
