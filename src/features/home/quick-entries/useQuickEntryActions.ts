/*
 * Turns a tapped shortcut into a report and then a navigation. A path with an action of its own
 * comes first, then any other path as a route name, and a web link only when there is no path. An
 * entry with neither is reported at most.
 */
import { openNamedRoute, routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { usePayeeListGate } from '@/features/profile/offers/usePayeeListGate';
import { useRequireKycAndCard, useScanQRCode } from '@/hooks';
import type { QuickEntry } from './QuickEntry';
import { trackQuickEntryClick } from './trackQuickEntryClick';

const { dispatch } = appStore;
const { setIsECM, setScanCodeData } = cardApplyProcessSlice.actions;

/** Gives the function that opens what a shortcut stands for. */
export function useQuickEntryActions(): (entry: QuickEntry) => void {
  const { openCamer } = useScanQRCode();
  const requireKycAndCard = useRequireKycAndCard();
  const openPayeeList = usePayeeListGate();

  const specialActions: Readonly<Record<string, () => void>> = {
    ScanCodePage: () => {
      // Cleared before the camera is asked for, so that the scan page opens without data from an
      // earlier scan.
      dispatch(setScanCodeData(undefined));
      // The check tells the user of a refusal itself.
      openCamer().then(
        () => routeNavigate('ScanCodePage'),
        () => {},
      );
    },
    Credit: () => requireKycAndCard(() => routeNavigate('Credit')),
    Remitto: openPayeeList,
    QuickPass: () => requireKycAndCard(() => routeNavigate('QuickPass')),
    ChooseCardToPay: () => {
      routeNavigate('ChooseCardToPay');
      dispatch(repaymentSlice.actions.setRepaymentFrom('HomePage'));
    },
    ApplyAllKidsRovuv: () => {
      dispatch(setScanCodeData(undefined));
      // This is the route that `goApplyCard` takes for customers without a card, so the flag is
      // false here whatever cards they hold.
      dispatch(setIsECM(false));
      routeNavigate('ApplyAllKidsRovuv');
    },
  };

  return (entry) => {
    trackQuickEntryClick(entry);
    const { appPath, outLinkUrl } = entry;
    // `hasOwn` keeps inherited names of the object from passing as actions.
    if (appPath && Object.hasOwn(specialActions, appPath)) specialActions[appPath]?.();
    else if (appPath) openNamedRoute(appPath, undefined, 'navigate');
    else if (outLinkUrl) routeNavigate('WebviewPage', { url: outLinkUrl });
  };
}
