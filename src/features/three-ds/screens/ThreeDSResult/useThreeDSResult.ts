/*
 * Joins the result page's parts: the kind from the route, the payment from the store, the
 * countdown to the merchant, the invitation and the help dialog. The payment is fixed when the
 * page opens, and the address to return to is taken from it. Leaving by button, by system back or
 * by countdown goes through leaveOnce, so only the first of them counts. After leaving, the next
 * payment is looked for unless the merchant has been opened.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { useAppSelector } from '@/engine/store/useAppSelector';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { openAddress } from '@/platform/links';
import { onSystemBack } from '@/platform/systemBack';
import type { TrackParams } from '@/tracking/defineTracker';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { usePageView } from '@/tracking/usePageView';
import { getThreeDSController } from '../../offers/getThreeDSController';
import { holdScreenForResult } from '../../offers/sheetState';
import { isSafeMerchantUrl, openMerchantApp } from './merchantReturn';
import { readResultKind, resultLook } from './resultKinds';
import { useAutoReturn } from './useAutoReturn';
import { useInvitation } from './useInvitation';

/** The next payment is looked for once the way back has been gone. */
const PULL_DELAY_MS = 350;

/** What the result page tells, and the ways that lead on from it. */
export function useThreeDSResult({ navigation, route }: RouteScreenProps<'ThreeDSResult'>) {
  const kind = readResultKind(route.params?.kind);
  const look = resultLook(kind);
  const isFocused = useIsFocused();
  const { challengeId, isAnsweredHere, detail } = useOwnChallenge();
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  const hotline = useAppSelector(({ user }) => user.contactInfo.mobile);
  const hasLeft = useRef(false);

  const address = detail?.redirectAppUrl;
  // Undefined when the kind stays here or the address may not be opened. The page then offers no
  // return, and no countdown starts.
  const merchantUrl = !look.staysHere && isSafeMerchantUrl(address) ? address : undefined;

  const track = (key: Parameters<typeof trackThreeDSOob>[0], params?: TrackParams) =>
    trackThreeDSOob(key, { challenge_id: challengeId ?? undefined, ...params });
  const result = { result_type: look.reportedAs };
  const invitation = useInvitation({ isDue: kind === 'approved', challengeId, track });

  const dismiss = (looksForNext = true) => {
    // There may be nothing to go back to, for example when the page is the first on the stack.
    if (navigation.canGoBack()) navigation.goBack();
    else routeNavigate('TabBar');
    if (!looksForNext) return;
    const pull = () => getThreeDSController().pullPending('result', challengeId ?? undefined);
    // The timer is not cleared on unmount, because going back removes the page before the 350 ms
    // are over.
    setTimeout(() => void pull(), PULL_DELAY_MS);
  };

  /** The page leaves once, however often it is asked to. */
  const leaveOnce = (leave: () => void) => {
    if (hasLeft.current) return;
    // Set before leave runs, so a press that comes while backToMerchant still waits for the
    // address is dropped too.
    hasLeft.current = true;
    leave();
  };

  const finish = () =>
    leaveOnce(() => {
      track('transactionResultClickDone', result);
      dismiss();
    });

  const backToMerchant = (isAutomatic: boolean) =>
    leaveOnce(async () => {
      track('transactionResultClickBackMerchant', { ...result, auto: isAutomatic ? 'y' : 'n' });
      // The page stays until the attempt is over. If it fails, dismiss(true) looks for the next
      // payment, and if it succeeds, dismiss(false) does not, as the customer is on the way to the
      // merchant.
      const hasOpened = await openMerchantApp(merchantUrl);
      if (hasOpened) console.info('[3ds] returned to merchant app', { challengeId });
      dismiss(!hasOpened);
    });

  const secondsToReturn = useAutoReturn({
    // Whoever hears later how a payment ended has left its shop.
    isReady: kind === 'approved' && isAnsweredHere && merchantUrl !== undefined,
    // The next payment may open above the page: nobody may be taken away from that.
    isInterrupted: isHelpOpen || invitation.isOpen || !isFocused,
    onDue: () => backToMerchant(true),
  });

  // Closes what lies on top first: help, then the invitation, then the page itself. As an effect
  // event it sees the current state, so the listener below need not be replaced when a dialog
  // opens.
  const goBack = useEffectEvent(() => {
    if (isHelpOpen) setIsHelpOpen(false);
    else if (invitation.isOpen) invitation.skip('close');
    else finish();
  });
  // Listening and holding last only as long as the focus. A page covered by another one must
  // neither answer the system's back nor keep the hold, and it takes both up again when the focus
  // returns.
  useEffect(() => {
    if (!isFocused) return;
    const stopListening = onSystemBack(() => {
      goBack();
      return true;
    });
    const letGo = holdScreenForResult();
    return () => {
      stopListening();
      letGo();
    };
  }, [isFocused]);
  // With the swipe turned off, leaving goes through the actions here, which report it and look for
  // the next payment.
  useLayoutEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
  usePageView(trackThreeDSOob, 'transactionResultResultPageView', () => ({
    challenge_id: challengeId ?? undefined,
    ...result,
  }));

  // Both dialogs are hidden while the page has no focus, but their state is kept, so they show
  // again when it returns.
  return {
    look,
    detail,
    merchantUrl,
    secondsToReturn,
    finish,
    returnToMerchant: () => backToMerchant(false),
    invitation: { ...invitation, isOpen: invitation.isOpen && isFocused },
    help: {
      hotline,
      isOpen: isHelpOpen && isFocused,
      open: () => {
        track('transactionResultClickContactCs');
        setIsHelpOpen(true);
      },
      close: () => setIsHelpOpen(false),
      call: () => {
        // Removes the whitespace from the number: '+65 6000 0000' is opened as 'tel:+6560000000'.
        // A failure is only logged, and the dialog stays as it is.
        openAddress(`tel:${hotline.replace(/\s/g, '')}`).catch((failure: unknown) =>
          console.warn('[3ds] open tel: failed', failure),
        );
      },
      openContactPage: () => {
        // Closed first, since the dialog would otherwise be open again when the customer comes
        // back from the contact page.
        setIsHelpOpen(false);
        routeNavigate('WebviewPage', { url: EXTERNAL_URLS.support.contactUs });
      },
    },
  };
}

/** The payment that the page was opened for: it stays with that, whatever comes into hand next. */
function useOwnChallenge() {
  // Read once, on the first render, and without subscribing. A payment that starts later changes
  // neither the id nor whether the answer was given here.
  const [{ challengeId, isAnsweredHere }] = useState(() => appStore.getState().threeDS);
  const latest = useAppSelector(({ threeDS }) => threeDS.detail);
  const [detail, setDetail] = useState<typeof latest>(null);

  const isOwn = latest !== null && latest.challengeId === challengeId;
  // Setting state while rendering makes React render again at once, and the comparison with detail
  // keeps that from repeating. The copy is what remains when the store moves on: with 'second' in
  // the store, a page opened for 'first' still returns the last detail of 'first'. If there was no
  // payment on opening, detail stays null.
  if (isOwn && latest !== detail) setDetail(latest);
  return { challengeId, isAnsweredHere, detail: isOwn ? latest : detail };
}
