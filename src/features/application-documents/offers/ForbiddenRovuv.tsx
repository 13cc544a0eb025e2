/*
 * Shows a sheet with the server's verdict on the chosen cards, in the order in which they were
 * given. Refused cards are dimmed, and a reason is written below a card that has one. The button
 * depends on the verdicts taken together: while at least one card is accepted it goes on with the
 * application, otherwise it just closes the sheet. The caller owns the open state and changes it
 * through `setOpen`.
 */
import { StyleSheet } from 'react-native';
import { WarningFilledIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/hooks';
import { BottomSheet, CardFaceImage, HStack, ScrollView, Text, VStack } from '@/kit';
import { cardSurface } from '@/kit/layout/cardSurface';
import { type CardVerdict, isRefused } from './cardVerdicts';

export type ForbiddenRovuvProps = {
  open: boolean;
  setOpen: (isOpen: boolean) => void;
  applyRovuv: readonly CardVerdict[];
  /** The applicant wants to go on with the cards that were accepted. */
  onOk: () => void;
};

/** Says which of the chosen cards the server refuses, and why. */
export function ForbiddenRovuv({ open, setOpen, applyRovuv, onOk }: ForbiddenRovuvProps) {
  const { t } = useLocalization();
  const close = () => setOpen(false);
  // Closes the sheet before handing over, so that `onOk` doesn't have to. Dismissing the sheet
  // calls `close` alone and doesn't go on.
  const goOn = () => {
    close();
    onOk();
  };
  // `every` is true for an empty list too, so without verdicts the button merely closes. With one
  // of three cards accepted it is false and the button goes on.
  const isEveryRefused = applyRovuv.every(isRefused);

  return (
    <BottomSheet
      isOpen={open}
      onClose={close}
      title={t('apply_guide_applying_rovuv')}
      footer={{
        kind: 'button',
        label: t(isEveryRefused ? 'common_comfirm' : 'apply_guide_continue_apply'),
        onPress: isEveryRefused ? close : goOn,
      }}
    >
      <ScrollView contentContainerStyle={styles.list}>
        {applyRovuv.map((verdict) => (
          <Verdict key={verdict.channelCreditCardId} verdict={verdict} />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

function Verdict({ verdict }: { verdict: CardVerdict }) {
  // The dimming follows `isRefused` and the warning follows `reasonMsg`, so one can appear without
  // the other.
  const { channelCardName, channelCardShowImage, reasonMsg } = verdict;
  return (
    <VStack testID="card-verdict" style={[styles.card, isRefused(verdict) && styles.refused]}>
      <HStack style={styles.line}>
        <CardFaceImage source={{ uri: channelCardShowImage }} />
        <Text variant="subtitle-sm" style={styles.text}>
          {channelCardName}
        </Text>
      </HStack>
      {reasonMsg ? (
        <HStack style={styles.reason}>
          <WarningFilledIcon width={16} height={16} color="icon-error" />
          <Text variant="body-sm" color="text-error" style={styles.text}>
            {reasonMsg}
          </Text>
        </HStack>
      ) : null}
    </VStack>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, padding: 8 },
  card: { ...cardSurface, gap: 12, padding: 12 },
  refused: { opacity: 0.5 },
  line: { alignItems: 'center', gap: 12 },
  reason: { gap: 6 },
  text: { flex: 1 },
});
