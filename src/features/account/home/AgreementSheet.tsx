/*
 * Collects the agreements that stand between the customer and a top-up, saves them and then lets
 * the waiting entry go on. The parent opens the sheet by setting a kind and closes it through
 * onClose. Confirming either shakes a box that isn't ticked or submits. A submission is checked
 * against freshly loaded agreements, then the sheet closes, and onAccepted runs last and only
 * after success.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import { AGREEMENT, CONSENT, type UserAgreement } from '@/engine/store/records/accountRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { AgreementCheckbox } from '@/forms/agreements/AgreementCheckbox';
import {
  useLocalization,
  useOutcome,
  useRefreshOperations,
  useRequestToast,
  useSubmit,
} from '@/hooks';
import type { Translate } from '@/i18n/translate';
import { BottomSheet, ScrollView, Text } from '@/kit';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import { saveAgreements } from '@/services/shared-data/customerAccount';
import { ENTRY, type EntryKind, missingAgreements } from './useEntryGate';

type AgreementSheetProps = {
  /** The entry that waits for consent. */
  kind: EntryKind | undefined;
  /**
   * Called after a submission whether it succeeded or failed, and before onAccepted.
   */
  onClose: () => void;
  onAccepted: (kind: EntryKind) => void;
};

/**
 * Translates agreement numbers into the names that the checkbox takes. A new agreement needs an
 * entry here, or its box gets an undefined type.
 */
const boxTypes: Readonly<Record<number, 'vault' | 'accout' | 'token'>> = {
  [AGREEMENT.account]: 'vault',
  [AGREEMENT.bankTopUp]: 'accout',
  [AGREEMENT.tokenTopUp]: 'token',
};

/** Asks for the consents that a top-up still lacks. Another screen in front takes the ticks back. */
export function AgreementSheet({ kind, onClose, onAccepted }: AgreementSheetProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { refreshData, refreshVACard } = useRefreshOperations();
  const { settle, tellFailure } = useOutcome();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const agreements = useAppSelector(({ user }) => user.userAgreementList);
  const currency = useAppSelector(({ global }) => global.defaultCurrency);
  const [ticked, setTicked] = useState<readonly number[]>([]);
  // Handles by agreement type, so that confirm can shake one box. A box may be absent or null,
  // which is why the call there is optional.
  const boxes = useRef(new Map<number, ShakeHandle | null>());
  const missing = missingAgreements(agreements, kind);

  // Takes the type out before adding it, so a repeated tick leaves no duplicate: with [1, 2],
  // ticking 1 again gives [2, 1], and unticking it gives [2].
  const tick = (type: number) => (isTicked: boolean) =>
    setTicked((types) => [...types.filter((one) => one !== type), ...(isTicked ? [type] : [])]);

  // The entry comes as an argument and not from the kind prop, so it is still known after onClose
  // has let the parent clear that prop.
  const { isBusy, submit: requestApplyVA } = useSubmit(async (entry: EntryKind) => {
    const wanted = [AGREEMENT.account, entry].filter((type) => ticked.includes(type));
    try {
      await settle({
        send: () => saveAgreements(post, wanted, currency),
        // Reads the store directly after the refresh. The agreements of the enclosing render are
        // those from before the request and would still look incomplete.
        isMade: async () => {
          await refreshData('userAgreement');
          return missingAgreements(appStore.getState().user.userAgreementList, entry).length === 0;
        },
      });
    } catch (failure) {
      tellFailure(failure);
      // Thrown on so that nothing below the block runs: a failed submission closes the sheet but
      // neither refreshes the account nor calls onAccepted.
      throw failure;
    } finally {
      onClose();
    }
    // These refreshes run in the background. The next step doesn't wait for them, and their
    // failures are swallowed because the consent is already saved.
    refreshData('userAgreement').catch(() => {});
    refreshData('tradeChannel').catch(() => {});
    refreshVACard().catch(() => {});
    // Who has left meanwhile isn't called back.
    if (navigation.isFocused()) onAccepted(entry);
  });

  // One box shakes per press, the first unticked one in sorted order. Nothing is sent until each
  // missing agreement is ticked.
  const confirm = () => {
    const types = missing.map(({ agreementType }) => agreementType).sort();
    const forgotten = types.find((type) => !ticked.includes(type));
    if (forgotten !== undefined) boxes.current.get(forgotten)?.shake();
    else if (kind) void requestApplyVA(kind);
  };

  return (
    <BottomSheet
      isOpen={kind !== undefined && isFocused}
      onClose={onClose}
      title={kind && productTitle(kind, currency, t)}
      footer={{ kind: 'button', label: t('common_confirm'), loading: isBusy, onPress: confirm }}
    >
      <ScrollView contentContainerStyle={styles.content}>
        {missing.map((agreement) => (
          <Text key={agreement.agreementType} variant="body-md" color="text-sec">
            {explain(agreement, currency, t)}
          </Text>
        ))}
        {missing.map(({ agreementType }) => (
          <AgreementCheckbox
            key={agreementType}
            type={boxTypes[agreementType]}
            isBusy={isBusy}
            shakeAnimationRef={(box) => void boxes.current.set(agreementType, box)}
            onChange={tick(agreementType)}
          />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * Takes agreement types and entry kinds alike, as both share one set of numbers. What is neither
 * the account nor the digital entry gets the bank title, which differs between SGD and other
 * currencies.
 */
function productTitle(type: number, currency: string, t: Translate): string {
  if (type === AGREEMENT.account) return t('tessary_title');
  if (type === ENTRY.digital) return t('ormint_title');
  return t(currency === 'SGD' ? 'lomary_title' : 'lomary_title_usd');
}

/** New terms are introduced by their product, changed ones only named. */
function explain({ agreementType, expirationFlag }: UserAgreement, currency: string, t: Translate) {
  if (expirationFlag === CONSENT.changed) {
    return t('tessary_first', { name: productTitle(agreementType, currency, t) });
  }
  // Any flag other than changed or never yields an empty text. A bank top-up never agreed to in
  // USD, for example, passes this line and ends at tessary_tips_accout_usd.
  if (expirationFlag !== CONSENT.never) return '';
  switch (agreementType) {
    case AGREEMENT.account:
      return t('tessary_tips');
    case AGREEMENT.bankTopUp:
      return t(currency === 'SGD' ? 'tessary_tips_accout' : 'tessary_tips_accout_usd');
    default:
      return t('tessary_tips_token') + t('tessary_tips_token_next');
  }
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 8, paddingBottom: 16 },
});
