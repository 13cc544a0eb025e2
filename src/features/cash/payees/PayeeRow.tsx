import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import ReanimatedSwipeable, {
  type SwipeableMethods,
} from 'react-native-gesture-handler/ReanimatedSwipeable';
import { colors } from '@/design/colors';
import { DeleteIcon, WarningOutlineIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import type { PayeeRecord } from '@/engine/store/records/accountRecords';
import { useLocalization } from '@/hooks';
import { HStack, OptionBank, Pressable, Text, useDialog, useToast } from '@/kit';
import { bankLogo, isUsable } from './payeeRules';

type PayeeRowProps = {
  payee: PayeeRecord;
  /** Absent where a payee isn't only chosen: a tap begins a transfer. */
  isSelected?: boolean;
  /** Stays the same, whatever becomes of the list around the row. */
  getActions: () => Record<'choose' | 'remove', (payee: PayeeRecord) => void>;
};

/**
 * A payee to choose. Swiped to the left, it offers to delete itself. It is drawn again only when it
 * changes, however many there are to search.
 */
export const PayeeRow = memo(function PayeeRow({ payee, isSelected, getActions }: PayeeRowProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const { showDialog } = useDialog();
  const swipe = useRef<SwipeableMethods>(null);
  const close = () => swipe.current?.close();
  const isSwiped = useRef(false);
  const beginSwipe = () => {
    isSwiped.current = true;
  };
  /** A browser takes the end of a swipe for a press as well, which comes right after it. */
  const endSwipe = () =>
    void setTimeout(() => {
      isSwiped.current = false;
    });
  const unlessSwiped = (action: () => void) => () => {
    if (!isSwiped.current) action();
  };

  const confirmDeletion = () =>
    showDialog({
      content: t('payee_delete_content'),
      confirmText: t('common_delete'),
      onOk: () => {
        close();
        getActions().remove(payee);
      },
      onCancel: close,
    });

  return (
    <ReanimatedSwipeable
      ref={swipe}
      friction={1}
      overshootRight={false}
      onSwipeableOpenStartDrag={beginSwipe}
      onSwipeableCloseStartDrag={beginSwipe}
      onSwipeableOpen={endSwipe}
      onSwipeableClose={endSwipe}
      renderRightActions={() => (
        <Pressable
          accessibilityLabel={`${t('common_delete')} ${payee.accountName ?? ''}`}
          onPress={confirmDeletion}
          style={styles.delete}
        >
          <DeleteIcon width={24} color="icon-on-primary" />
        </Pressable>
      )}
      containerStyle={styles.row}
    >
      <View style={styles.face}>
        <OptionBank
          bankName={payee.accountName ?? ''}
          cardNumber={payee.displayBankAccount}
          logo={{ uri: bankLogo(payee.bicCode) }}
          selected={isSelected}
          leadsOn={isSelected === undefined}
          disabled={!isUsable(payee)}
          trailing={isUsable(payee) ? undefined : <Unavailable />}
          onPress={unlessSwiped(() => getActions().choose(payee))}
          // The button behind the row is there for fingers alone.
          accessibilityActions={[{ name: 'delete', label: t('common_delete') }]}
          onAccessibilityAction={confirmDeletion}
          onDisabledPress={unlessSwiped(() => toast.show({ title: t('payee_cooling_toast') }))}
        />
      </View>
    </ReanimatedSwipeable>
  );
});

function Unavailable() {
  const { t } = useLocalization();
  return (
    <HStack style={styles.unavailable}>
      <WarningOutlineIcon width={16} color="icon-warning" />
      <Text variant="body-sm" color="text-sec">
        {t('common_unavailable')}
      </Text>
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { borderRadius: radius.xs },
  face: { paddingHorizontal: 8, backgroundColor: colors.background.white },
  delete: {
    width: 64,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.status.error,
  },
  unavailable: { alignItems: 'center', gap: 4 },
});
