/*
 * Lets the customer choose an amount and exchanges it under the account shown above it.
 * RedemptionMiles obtains the card, and Redemption holds the choice: the grid and the field
 * propose a new one, and choose() takes it unless a submission is running. Confirm passes the
 * choice it was drawn with through useSubmit to the use() of useRewardUse, which is given the
 * functions for sending, for loading and reading the balance, and for ending the screen. Amounts
 * stay strings of digits from the field to the call.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { leaveScreen } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { LoyaltyAccountRow } from '@/engine/store/records/rewardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import {
  Button,
  Container,
  ErrorText,
  HStack,
  Input,
  KeyboardStickyView,
  Pressable,
  Text,
  useToast,
} from '@/kit';
import { cardSurface } from '@/kit/layout/cardSurface';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { keyboardDismissMode } from '@/platform/keyboardClosing';
import { exchangeMiles } from '../../api';
import { availableMiles } from '../../availableMiles';
import { IFastDialog } from '../../components/IFastDialog';
import { OfRewardedCard } from '../../components/OfRewardedCard';
import { RewardsBackdrop } from '../../components/RewardsBackdrop';
import { WithProgrammes } from '../../components/WithProgrammes';
import { partnerOf } from '../../partnerOf';
import { findMilesRow, refreshMilesTotal, refreshStatistics } from '../../rewardData';
import { useCardRewards } from '../../useCardRewards';
import { useRewardUse } from '../../useRewardUse';
import { MilesGrid } from './MilesGrid';
import { type MilesChoice, noMiles, typeMiles } from './milesAmount';

type RedemptionMilesProps = RouteScreenProps<'RedemptionMiles'>;

/** Turns the miles of a card into miles of the airline. */
export function RedemptionMiles({ route }: RedemptionMilesProps) {
  // Redemption is a component of its own because its hooks need a card, which is there only inside
  // OfRewardedCard.
  return (
    <View style={styles.page}>
      <RewardsBackdrop />
      <OfRewardedCard>
        {(card) => (
          <WithProgrammes card={card}>
            <Redemption card={card} route={route} />
          </WithProgrammes>
        )}
      </OfRewardedCard>
    </View>
  );
}

type RedemptionProps = Pick<RedemptionMilesProps, 'route'> & { card: CreditCardRecord };

function Redemption({ card, route }: RedemptionProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const { post } = useRequestToast();
  const { statistics, programme } = useCardRewards();
  // Typed amounts are checked against this multiple, presets aren't: choosePreset calls them valid
  // as they are. The configured value therefore has to divide each amount from 5000 to 30000.
  const step = useAppConfig((config) => config.loyaltyConversionMultiple);
  const miles = useAppSelector(({ user }) => availableMiles(user));
  // Undefined as long as the list has no row for miles, so what reads it has to allow for that.
  const account = useAppSelector(({ user }) => findMilesRow(user.accountInformationList));
  // Replaced as a whole and compared by identity before sending. Pressing 5000 twice makes two
  // different choices, so a Confirm drawn with the first doesn't send the second.
  const [choice, setChoice] = useState(noMiles);
  const { width } = useWindowDimensions();
  // Used twice: as room below the button, and to lower the footer by as much while the keyboard is
  // open. An inset of 34 gives a padding of 50 when closed, of which 16 stay above the keyboard.
  const { bottom } = useSafeAreaInsets();

  // The hook decides when these functions run. After a lost answer it judges by the balance, so
  // loadBalance has to refresh the very number that readBalance returns, and for the same card.
  const { isBusy, use } = useRewardUse({
    card,
    kind: 'miles',
    // The amount goes out as its digits, such as '10000'. Without an account an empty object is
    // passed on.
    send: () =>
      exchangeMiles(post, choice.amount, account ?? {}, card, statistics?.loyaltyCustomerId),
    entries: [choice.amount, account?.family, account?.given, account?.accountNumber],
    // Of a card that earns something else now, the miles are told by another call.
    loadBalance: (by) =>
      programme === 'MILES' ? refreshStatistics(by, card) : refreshMilesTotal(by, card),
    // Read from the store at the moment of the call. The miles variable above belongs to one
    // render and would still hold the number from before loadBalance.
    readBalance: () => availableMiles(appStore.getState().user),
    // This may run long after Confirm, with another screen in front, so the screen to leave is
    // named by its key.
    onDone: () => {
      toast.show({ title: t('submitted_successfully') });
      leaveScreen(route.key);
    },
  });

  // Another screen may keep the button busy as well, but not with what is chosen here.
  const redemption = useSubmit(async (seen: MilesChoice) => {
    // Miles don't come back: nothing is exchanged that the customer hasn't seen chosen.
    if (seen === choice) await use();
  });
  // Grid and field both come through here. The choice is frozen during this screen's own
  // submission, so the amount shown stays the one being redeemed; an exchange begun elsewhere
  // leaves it free.
  const choose = (next: MilesChoice) => {
    if (!redemption.isBusy) setChoice(next);
  };

  // Confirm asks for both validity and an amount, since noMiles and a newly opened custom field
  // may be valid though empty. That keeps the error from showing before anything is typed.
  return (
    <>
      <Container
        scroll="keyboard"
        scrollProps={{ bottomOffset: 100, keyboardDismissMode }}
        contentContainerStyle={styles.content}
      >
        <AccountCard account={account} />
        <View style={styles.card}>
          <HStack style={styles.head}>
            <Text variant="heading-xxs">{t('routeName_card_overview_Redemption_miles')}</Text>
            <Text color="text-sec">
              {t('card_overview_Redemption_miles')}
              {miles}
            </Text>
          </HStack>
          <MilesGrid choice={choice} available={miles} onChoose={choose} />
          <CustomAmount choice={choice} step={step} onChange={choose} />
        </View>
        <Notes step={step} />
      </Container>
      <KeyboardStickyView offset={{ closed: 0, opened: bottom }}>
        <View style={[styles.footer, { paddingBottom: bottom + 16 }]}>
          <Button
            variant="primary"
            size="lg"
            loading={isBusy}
            disabled={!choice.isValid || choice.amount === ''}
            onPress={() => redemption.submit(choice)}
            style={{ width: width > 350 ? 340 : 300 }}
          >
            {t('common_confirm')}
          </Button>
        </View>
      </KeyboardStickyView>
    </>
  );
}

/**
 * Without an account the labels stand with empty values, and the window can still be opened to
 * enter one.
 */
function AccountCard({ account }: { account: LoyaltyAccountRow | undefined }) {
  const { t } = useLocalization();
  // The window stays mounted, and this flag alone opens and closes it.
  const [isAmending, setAmending] = useState(false);
  // The labels are also the keys of the lines, so they have to differ in every language. The
  // airline is looked up for 'MILES', not for what the card earns now.
  const lines = [
    [t('Redemption_miles_Family_name'), account?.family],
    [t('Redemption_miles_name'), account?.given],
    [t('Redemption_miles_account', { name: partnerOf('MILES') }), account?.accountNumber],
  ];

  return (
    <>
      <View style={styles.card} onTouchEnd={Keyboard.dismiss}>
        <HStack style={styles.head}>
          <Text variant="heading-xxs">{t('Redemption_miles_Account_information')}</Text>
          <Pressable hitSlop={10} onPress={() => setAmending(true)}>
            <Text variant="subtitle-sm" color="text-link">
              {t('common_change')}
            </Text>
          </Pressable>
        </HStack>
        <View style={styles.account}>
          {lines.map(([label, value]) => (
            <HStack key={label} style={styles.line}>
              <Text color="text-sec" style={styles.shrinking}>
                {label}
              </Text>
              <Text variant="caption-md-500" textAlign="right" style={styles.value}>
                {value}
              </Text>
            </HStack>
          ))}
        </View>
      </View>
      {/* Beside the card: touches in a window reach the views around it, too. */}
      <IFastDialog isMILES isAmendModel={isAmending} closeDialog={() => setAmending(false)} />
    </>
  );
}

type CustomAmountProps = {
  choice: MilesChoice;
  step: number;
  onChange: (choice: MilesChoice) => void;
};

/**
 * The field shows what typeMiles let through, which may differ from what was typed. With 5000 in
 * it, typing 5000a leaves 5000 and shows the error. Clearing it is accepted: the amount becomes ''
 * and is invalid. The error text stands outside the condition, but a preset is valid and so clears
 * it.
 */
function CustomAmount({ choice, step, onChange }: CustomAmountProps) {
  const { t } = useLocalization();
  const num = String(step);
  return (
    <>
      {choice.isCustom && (
        <Input
          value={choice.amount}
          placeholder={t('Redemption_miles_input_placeholder', { num })}
          keyboardType="phone-pad"
          error={!choice.isValid}
          onChangeText={(typed) => onChange(typeMiles(choice, typed, step))}
          containerStyle={styles.field}
          style={styles.fieldText}
        />
      )}
      <ErrorText style={styles.error}>
        {!choice.isValid && t('Redemption_miles_input_error', { num })}
      </ErrorText>
    </>
  );
}

function Notes({ step }: { step: number }) {
  const { t } = useLocalization();
  // The texts are their own keys below, so no two may be the same.
  const notes = [
    t('Redemption_miles_tip1', { num: String(step) }),
    t('Redemption_miles_tip2'),
    t('Redemption_miles_tip3'),
  ];
  return (
    <View style={styles.notes}>
      <Text color="#919DA4">{t('common_note') + t('common_label_sep')}</Text>
      {notes.map((note) => (
        <HStack key={note} style={styles.note}>
          <Text color="#919DA4">•</Text>
          <Text color="#919DA4" style={styles.shrinking}>
            {note}
          </Text>
        </HStack>
      ))}
    </View>
  );
}

/**
 * Labels may shrink and wrap while a value takes at most 60% of its line, so a long name doesn't
 * push its label out.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, paddingVertical: 16 },
  card: { ...cardSurface, gap: 12, padding: 16 },
  head: { alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  account: { gap: 10, padding: 12, borderRadius: 6, backgroundColor: colors.background.form },
  line: { justifyContent: 'space-between', gap: 12 },
  shrinking: { flexShrink: 1 },
  value: { maxWidth: '60%' },
  field: { minHeight: 44 },
  fieldText: { fontSize: 12 },
  error: { paddingTop: 0 },
  notes: { gap: 4 },
  note: { gap: 6 },
  footer: { alignItems: 'center', paddingTop: 8 },
});
