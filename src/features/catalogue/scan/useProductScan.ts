/*
 * Takes one code from the camera, a picture or a link, asks the server what it means and replaces
 * the scan screen with what follows. All three sources end in `resolve`, which stores the code,
 * reads it and lets `scanStep` choose; an application then goes on in `apply`, as does the way
 * without a code. `phase` drives what is shown and which taps count, while the store carries the
 * scanned data to the next screen. After each wait the code checks that the screen is still open
 * before it moves on.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import {
  useLocalization,
  useOutcome,
  useReadCards,
  useRequestToast,
  useScanQRCode,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import { useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { pickImage } from '@/platform/imagePicker';
import { readQrImage } from '@/platform/qrImage';
import { guardWebviewEntry } from '@/web/guardWebviewEntry';
import { readText } from '@/web/readText';
import { readScannedCode } from '../api';
import { clearDataFun } from '../journey/clearData';
import { scanStep } from './scanSteps';

const LINK_DELAY_MS = 100;

const { dispatch } = appStore;
const {
  setApplicationType,
  setApplyExtraParms,
  setIsECM,
  setIsScan,
  setScanCodeData,
  setScanCodeOrgData,
} = cardApplyProcessSlice.actions;

/** 'scanning' until a code is taken, which happens once. */
type Phase = 'scanning' | 'readingPicture' | 'taken';

/** The way from a product's QR code, or from none, into an application. */
export function useProductScan({ route, navigation }: RouteScreenProps<'ScanCodePage'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const { tellFailure } = useOutcome();
  const isOpen = useStaysOpen();
  const readCards = useReadCards();
  const { openCamer, hasQRPermissions } = useScanQRCode();
  const scanUrl = readText(route.params?.scanUrl);
  const [phase, setPhase] = useState<Phase>('scanning');
  // A ref changes at once, whereas `phase` changes with the next render; two sightings in between
  // would both pass a check of the state.
  const isTaken = useRef(false);

  const goHome = () => {
    if (appStore.getState().user.isLogin) {
      navigation.navigate('TabBar', { screen: 'Home' }, { pop: true });
    } else {
      leadToSignIn();
    }
  };
  const leadToSignIn = () => navigation.reset({ index: 0, routes: [{ name: 'Login' }] });
  // A screen opened by a link may have nothing beneath it, and then home or the sign-in takes its
  // place.
  const goBack = () => (navigation.canGoBack() ? navigation.goBack() : goHome());

  /** Cardholders apply the short way. Signed out, nobody knows who holds a card. */
  const apply = async (page?: string) => {
    if (!appStore.getState().user.isLogin) return leadToSignIn();
    // Thrown on after the message, so that a failed reading isn't mistaken for an empty list,
    // which would send a cardholder the way of new applicants.
    const cards = await readCards().catch((failure) => {
      toast.show({ title: t('common_failed_try_again') });
      throw failure;
    });
    if (!isOpen()) return;
    if (cards.length === 0) {
      // Set before the screen changes: the method screen notes `isScan` as it mounts, ahead of
      // setting it itself. `page` isn't passed on, as that screen takes the address from the
      // scanned data in the store.
      dispatch(setIsScan(true));
      navigation.replace('ApplyAllKidsRovuv', { fromPath: 'ScanCodePage' });
      return;
    }
    // A cardholder skips the choice of method, so the type which that screen would have set is set
    // here.
    dispatch(setIsECM(true));
    dispatch(setApplicationType(APPLICATION_TYPE.MYINFO));
    if (page) navigation.replace('ApplyCardDetail', { url: page });
    else navigation.replace('ApplyCard');
  };

  const resolve = async (code: string) => {
    // The camera may see the code again before the view of it is gone.
    if (isTaken.current) return;
    isTaken.current = true;
    setPhase('taken');
    dispatch(setScanCodeOrgData(code));
    try {
      const scanned = await readScannedCode(post, code);
      if (!isOpen()) return;
      const step = scanStep(scanned);
      switch (step.kind) {
        case 'webPage':
          // The code itself may have named the page, and anybody can print one.
          if (!guardWebviewEntry('WebviewPage', step, 'deeplink')) return goBack();
          return navigation.replace('WebviewPage', { url: step.url });
        case 'nothing':
          return goBack();
        case 'application':
          // Must precede `apply`, since the method screen looks in the store for the card that the
          // code is about.
          dispatch(setScanCodeData(scanned));
          await apply(step.page);
      }
    } catch (failure) {
      if (!isOpen()) return;
      tellFailure(failure);
      goBack();
    }
  };

  // Runs at every focus, with the current `scanUrl` although the focus callback itself never
  // changes. The clearing comes first, so that a new visit doesn't start from the flags of the
  // last.
  const beginVisit = useEffectEvent(() => {
    clearDataFun(false, { source: 'ScanCode-focus', keepReferralShell: true });
    dispatch(setIsECM(false));
    // A link has brought the code, which nobody has to film.
    if (scanUrl) return;
    openCamer().catch(() => {
      if (isOpen()) goHome();
    });
  });
  useFocusEffect(useCallback(() => beginVisit(), []));

  const resolveLink = useEffectEvent(() => {
    if (scanUrl) void resolve(scanUrl);
  });
  useEffect(() => {
    // Goes through the same `resolve` as the camera. Leaving within the 100 ms cancels the timer,
    // and the link is then not read.
    const timer = setTimeout(() => resolveLink(), LINK_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  const readPicture = async () => {
    setPhase('readingPicture');
    const picture = await pickImage();
    // An unreadable picture becomes null and is told below; if no picture was chosen, scanning
    // resumes without a message.
    const code = picture && (await readQrImage(picture.uri).catch(() => null));
    if (!isOpen()) return;
    if (code) {
      await resolve(code);
      return;
    }
    if (picture) toast.show({ title: t('common_faileds') });
    setPhase('scanning');
  };

  const { submit: applyWithoutCode } = useSubmit(async () => {
    // Drops what an earlier code left behind, so that this application isn't credited to it.
    dispatch(setScanCodeData(undefined));
    dispatch(setApplyExtraParms(undefined));
    await apply();
  });

  return {
    view: scanUrl ? 'link' : hasQRPermissions && phase !== 'taken' ? 'camera' : 'nothing',
    isBusy: phase !== 'scanning',
    takeCode: (code: string) => {
      // While a picture is being read, what the camera sees is ignored.
      if (phase === 'scanning') void resolve(code);
    },
    takePicture: () => {
      if (phase !== 'scanning') return;
      // Reached when the picker itself fails; failures in reading the picture or resolving its
      // code are handled before they get here.
      readPicture().catch((failure: unknown) => {
        console.warn('[scan] no picture', failure);
        toast.show({ title: t('common_faileds') });
        setPhase('scanning');
      });
    },
    applyWithoutCode: () => void applyWithoutCode(),
    close: goHome,
  } as const;
}
