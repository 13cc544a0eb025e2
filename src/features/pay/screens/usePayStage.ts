import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { failedLoads } from '@/engine/http/failedLoads';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { createRounds } from '@/engine/utilities/createRounds';
import { isRecord } from '@/engine/utilities/isRecord';
import { cardOrAccount, useCardOrAccount } from '@/features/account/offers/useCardOrAccount';
import { useLocalization, useRefreshOperations, useRequestToast, useVisit } from '@/hooks';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { isRefusal } from '@/services/requests/errorPolicy';
import { isRequestFailure } from '@/services/requests/isRequestFailure';
import { loadAll } from '@/services/requests/loadAll';
import type { QRData } from '../qrData';
import { frontPageOf, readPaymentCode, toQRData } from '../scan/readPaymentCode';

export type PayStage =
  /** Another screen is in front. */
  | { kind: 'none' }
  /** Finding out whether there is something to pay with. */
  | { kind: 'checking' }
  | { kind: 'unknown' }
  | { kind: 'agreement' }
  | { kind: 'scanner' }
  | { kind: 'amount'; QRData: QRData; qrcodeCode: string };

type PayRoute = RouteScreenProps<'PayStack'>;

/**
 * What the pay screen shows. It is chosen whenever the screen comes to the front and forgotten when
 * it leaves, so a scanned code isn't paid by mistake later on.
 */
export function usePayStage() {
  const navigation = useNavigation<PayRoute['navigation']>();
  const { key, params } = useRoute<PayRoute['route']>();
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const findCardOrAccount = useCardOrAccount();
  const { joinCardList, joinData, joinVALimit, getPaySettingFun } = useRefreshOperations();
  const [stage, setStage] = useState<PayStage>({ kind: 'none' });
  const [visits] = useState(createRounds);

  // A link can only give a text.
  const givenCode = isRecord(params?.QRData) ? params.QRData : undefined;

  /** What is kept may be of no use yet: right after a sign-in nothing of it has been loaded. */
  const loadPayers = async () => {
    const isWanted = visits.follow();
    setStage({ kind: 'checking' });
    await loadAll([joinCardList(), joinVALimit(), joinData('userAgreement')]).then(
      () => isWanted() && open(),
      (failure) => {
        if (!isWanted()) return;
        failedLoads.note(failure);
        setStage({ kind: 'unknown' });
      },
    );
  };

  const open = () => {
    const found = findCardOrAccount();
    if (found === 'agreement') setStage({ kind: 'agreement' });
    if (found !== 'ready') return;
    // The request tells of its failure; paying asks for the password anyway.
    getPaySettingFun().catch(() => {});
    if (givenCode) setStage({ kind: 'amount', QRData: givenCode, qrcodeCode: '' });
    else setStage({ kind: 'scanner' });
  };

  const choose = () => {
    if (appStore.getState().creditCard.creditCardList.length > 0) open();
    else void loadPayers();
  };

  useVisit({
    enter: () => {
      const isStillAsked = cardOrAccount(appStore.getState()) === 'agreement';
      if (stage.kind !== 'agreement' || !isStillAsked) choose();
    },
    leave: () => {
      visits.begin();
      // The terms themselves open above the page that asks for consent.
      setStage((last) => (last.kind === 'agreement' ? last : { kind: 'none' }));
    },
  });

  const readQRCode = async (text: string): Promise<void> => {
    const refuse = (reason: string) => Promise.reject(reason);
    if (text.includes('scan-error')) return refuse(t('pay_scan_err_tip'));
    if (text === '') return refuse(t('scan_QR_Code_none'));

    const isStillHere = visits.follow();
    const code = await readPaymentCode(post, text).catch((failure: unknown) => {
      if (!isStillHere()) return undefined;
      const { msg }: { msg?: string } = Object(failure);
      // A code that nobody has looked at may be a good one.
      const isJudged = isRefusal(failure) || !isRequestFailure(failure);
      return refuse(msg || t(isJudged ? 'scan_QR_Code_none' : 'networl_timeout'));
    });
    if (!code || !isStillHere()) return;
    const frontPage = frontPageOf({ ...code, qrcodeCode: text });
    if (frontPage) routeNavigate('PaymentWebview', frontPage);
    else setStage({ kind: 'amount', QRData: toQRData(code), qrcodeCode: text });
  };

  /** The code that another screen gave would otherwise come back with the next visit. */
  const forgetGivenCode = () => {
    const isStillThere = navigation.getState().routes.some((route) => route.key === key);
    if (isStillThere && givenCode) navigation.setParams({ QRData: undefined });
  };

  return {
    stage,
    readQRCode,
    checkAgain: choose,
    forgetGivenCode,
    replacePayScan: () => {
      forgetGivenCode();
      // A payment may end after the payer has gone elsewhere.
      setStage((last) => (last.kind === 'none' ? last : { kind: 'scanner' }));
    },
  };
}
