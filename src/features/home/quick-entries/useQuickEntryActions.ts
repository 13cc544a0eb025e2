import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { LS } from '@/engine/utilities';
import { useLocalization, useScanQRCode } from '@/hooks';
import { useToast } from '@/kit';
import type { QuickEntry } from './QuickEntry';
import { trackQuickEntryClick } from './trackQuickEntryClick';

const { dispatch } = appStore;
const { setIsECM, setScanCodeData } = cardApplyProcessSlice.actions;

/** Gives the function that opens what a shortcut stands for. */
export function useQuickEntryActions(): (entry: QuickEntry) => void {
  const { t } = useLocalization();
  const toast = useToast();
  const { openCamer } = useScanQRCode();

  /** For what only a verified customer with a card can use. */
  const requireKycAndCard = (open: () => void) => {
    if (UserInfoService.getInstance().getUserInfo()?.authorizedStatus !== 1) routeNavigate('KYC');
    else if (appStore.getState().creditCard.creditCardList.length > 0) open();
    else toast.show({ title: t('va_apply_credit_card_tip') });
  };

  const specialActions: Readonly<Record<string, () => void>> = {
    ScanCodePage: () => {
      dispatch(setScanCodeData(undefined));
      // The check tells the user of a refusal itself.
      openCamer().then(
        () => routeNavigate('ScanCodePage'),
        () => {},
      );
    },
    Credit: () => requireKycAndCard(() => routeNavigate('Credit')),
    Remitto: () => requireKycAndCard(openRemitto),
    QuickPass: () => requireKycAndCard(() => routeNavigate('QuickPass')),
    ChooseCardToPay: () => {
      routeNavigate('ChooseCardToPay');
      dispatch(repaymentSlice.actions.setRepaymentFrom('HomePage'));
    },
    ApplyAllKidsRovuv: () => {
      dispatch(setScanCodeData(undefined));
      dispatch(setIsECM(false));
      routeNavigate('ApplyAllKidsRovuv');
    },
  };

  return (entry) => {
    trackQuickEntryClick(entry);
    const { appPath, outLinkUrl } = entry;
    if (appPath && Object.hasOwn(specialActions, appPath)) specialActions[appPath]?.();
    else if (appPath) routeNavigate(appPath);
    else if (outLinkUrl) routeNavigate('WebviewPage', { url: outLinkUrl });
  };
}

/** The guide shows until the user has dismissed it for good. */
async function openRemitto(): Promise<void> {
  const hasReadGuide = await LS.get('remittoGuide');
  routeNavigate(hasReadGuide ? 'Remitto' : 'RemittoGuide');
}
