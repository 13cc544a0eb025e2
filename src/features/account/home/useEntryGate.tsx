/*
 * Decides what follows when a customer picks a top-up: a dialog about the limit, a sheet with
 * terms, or the way in. goToRoute first loads what the store lacks, then checks the limit, and the
 * terms after it. The hook holds the state of both sheets, and the page draws them from sheetKind
 * and methodSheetProps. A call with isAccepted set skips the terms but not the limit.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { AGREEMENT, CONSENT, type UserAgreement } from '@/engine/store/records/accountRecords';
import { useLocalization, useRefreshOperations, useSubmit } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { useDialog } from '@/kit';
import { isUnderMaintenance } from '@/services/shared-data/tradeChannels';
import { LimitText } from '../components/LimitText';
import type { DigitalTopUp } from '../offers/cardTopUps';
import { useAccountRecord } from '../useAccountRecord';

/** The two ways to top up the account, by the terms that each of them needs beside the account's own. */
export const ENTRY = { bank: AGREEMENT.bankTopUp, digital: AGREEMENT.tokenTopUp } as const;

export type EntryKind = (typeof ENTRY)[keyof typeof ENTRY];

type Gateways = Pick<DigitalTopUp, 'tripleATopup' | 'fomoPayTopup'>;

/** The terms that an entry still waits for, in the server's order. */
export function missingAgreements(
  agreements: readonly UserAgreement[],
  kind: EntryKind | undefined,
): UserAgreement[] {
  const isNeeded = ({ agreementType }: UserAgreement) =>
    agreementType === AGREEMENT.account || agreementType === kind;
  // Any flag but the accepted one counts as missing. An empty list gives an empty result, the same
  // as when all is accepted, so the agreements have to be loaded before this is asked.
  return agreements.filter(
    (agreement) => isNeeded(agreement) && agreement.expirationFlag !== CONSENT.accepted,
  );
}

/**
 * Lets customers in to the top-ups of the account: not over its limit, and not without the terms. The
 * sheets that this leads to are the page's.
 */
export function useEntryGate() {
  const navigation = useNavigation();
  const { refreshData, joinData } = useRefreshOperations();
  const findAccount = useAccountRecord();
  const tellLimit = useLimitDialog();
  const [sheetKind, setSheetKind] = useState<EntryKind>();
  const [isMethodSheetOpen, setMethodSheetOpen] = useState(false);
  const [gateways, setGateways] = useState<Gateways>({ tripleATopup: true, fomoPayTopup: true });

  const enter = (kind: EntryKind) => {
    // The bank entry leaves for another page, while the digital one stays here and opens the sheet
    // of methods.
    if (kind === ENTRY.bank) routeNavigate('ReceivePage');
    else setMethodSheetOpen(true);
  };

  const { submit: goToRoute } = useSubmit(
    async (kind: EntryKind, isAccepted: boolean, allowed?: Gateways) => {
      // A call without gateways keeps those of the call before, or both if there was none.
      if (allowed) setGateways(allowed);
      const account = await findAccount(appStore.getState().global.defaultCurrency);
      if (appStore.getState().user.userAgreementList.length === 0) await joinData('userAgreement');
      // Its sheet shows nothing but these.
      const needsChannels = kind === ENTRY.digital;
      const { tradeChannelList } = appStore.getState().repayment;
      if (needsChannels && tradeChannelList.length === 0) await joinData('tradeChannel');
      // The customer may have gone elsewhere during the loads, and a dialog or a change of route
      // would then disturb another page.
      if (!navigation.isFocused()) return;
      // Read anew, since a state taken before the loads doesn't contain what they brought.
      const { user, repayment } = appStore.getState();
      if (account?.vaLimitExceededFlag) {
        tellLimit();
        return;
      }
      if (isAccepted) {
        enter(kind);
        return;
      }
      // Not awaited: the entry goes on with the list at hand, and a failed refresh is ignored.
      if (repayment.tradeChannelList.some(isUnderMaintenance)) {
        refreshData('tradeChannel').catch(() => {});
      }
      if (missingAgreements(user.userAgreementList, kind).length > 0) setSheetKind(kind);
      else enter(kind);
    },
  );

  return {
    goToRoute,
    /** The entry whose terms are asked for. */
    sheetKind,
    closeSheet: () => setSheetKind(undefined),
    methodSheetProps: {
      ...gateways,
      isOpen: isMethodSheetOpen,
      onClose: () => setMethodSheetOpen(false),
    },
  };
}

function useLimitDialog(): () => void {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const reminder = useAppConfig((config) => config.vaLimitExceededReminder);
  const { showDialog, closeDialog } = useDialog();
  // The title's key ends in the language in capitals, so "en" looks up popupTitleEN.
  return () =>
    showDialog({
      title: reminder[`popupTitle${language.toUpperCase()}`],
      content: <LimitText part="popupContent" lineHeight={20} textAlign="center" />,
      confirmText: t('common_ok3'),
      hideCancelText: true,
      onOk: closeDialog,
    });
}
