import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { replaceScreen, routeReplace } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import {
  useLatest,
  useLoad,
  useLoadingToast,
  useLocalization,
  useOtpSession,
  useRequestToast,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import { useDialog, useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import {
  doubtsAbout,
  endWhenRead,
  isOver,
  mayBeUnderWay,
  sendOnce,
} from '@/services/requests/doubts';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import {
  applyForBill,
  applyForSingle,
  type InstalmentApplyResult,
  type InstalmentOffer,
  type InstalmentTermOption,
  type RepaymentPlanRow,
  sendInstalmentCode,
  tryPlan,
  tryTerm,
} from '../../api';
import { backToCard } from '../../backToCard';
import {
  applicationBody,
  type InstalmentRequest,
  type InstalmentSubject,
  isBill,
  planBody,
  termBody,
} from '../../requestBodies';
import { ReviewNote } from './ReviewNote';

export type ApplicationProps = {
  /** The one that the offer was loaded for, whichever is selected by now. */
  card: CreditCardRecord;
  subject: InstalmentSubject;
  offer: InstalmentOffer;
  defaultOption: InstalmentTermOption;
  navigation: RouteScreenProps<'PartivoPage'>['navigation'];
};

/** Whoever hears nothing of an application may have made it all the same, and would pay twice. */
const APPLICATION = 'instalments';

type Outcome = { kind: 'submitted'; application: InstalmentApplyResult } | { kind: 'unclear' };

/** What can be done with an offer: choose a term, see its plan, and apply for it with a code. */
export function useApplication({
  card,
  subject,
  offer,
  defaultOption,
}: Omit<ApplicationProps, 'navigation'>) {
  const { post } = useRequestToast();
  const [option, setOption] = useState(defaultOption);
  const request: InstalmentRequest = { cardNo: card.cardNo, subject, offer, option };

  const loadTermTrial = async () =>
    isBill(subject) ? undefined : tryTerm(post, termBody(request));
  const trial = useLoad(loadTermTrial, { key: offer.tradingList.indexOf(option) });
  const selectTermAt = (index: number) => {
    const next = offer.tradingList[index] ?? option;
    if (next === option) trial.refresh();
    setOption(next);
  };

  const reference = `${card.customerCardInfoId} ${subject.originTransactionId ?? 'statement'}`;
  const endDoubts = () => doubtsAbout(APPLICATION, reference).forEach(endWhenRead);
  const { finish, showRecords } = useFinish(card, endDoubts);
  const code = useOtpSession(() =>
    sendInstalmentCode(post, card.cardNo, subject.phoneNumber ?? offer.mobile),
  );
  const confirm = useSubmit(async () => {
    const [doubt] = doubtsAbout(APPLICATION, reference);
    if (!doubt || isOver(doubt)) return code.start();
    // While the server may be at it, its records don't tell yet.
    showRecords(mayBeUnderWay(doubt) ? undefined : endDoubts);
  });
  const submit = async (digits: string): Promise<Outcome> => {
    const apply = isBill(subject) ? applyForBill : applyForSingle;
    const { answer } = await sendOnce({ matter: APPLICATION, reference }, () =>
      apply(post, applicationBody(request, digits)),
    );
    const isTold = answer && Object.keys(answer).length > 0;
    return isTold ? { kind: 'submitted', application: answer } : { kind: 'unclear' };
  };

  return {
    option,
    selectTermAt,
    trial: trial.data,
    plan: usePlan(request),
    confirm,
    codePanel: { ...code.panelProps, onSubmit: submit, onOk: finish },
  };
}

/** The plan of the term that is chosen, from when it was asked for until it is closed. */
function usePlan(request: InstalmentRequest) {
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();
  const getRequest = useLatest(request);
  const [rows, setRows] = useState<RepaymentPlanRow[]>();

  const { submit: getPlan } = useSubmit(async () => {
    await showLoading(async () => {
      let asked: InstalmentRequest;
      let answer: RepaymentPlanRow[];
      do {
        asked = getRequest();
        answer = await tryPlan(post, planBody(asked));
        // Another term may have been chosen meanwhile.
      } while (asked.option !== getRequest().option);
      setRows(answer);
    });
  });
  return { rows, open: () => void getPlan(), close: () => setRows(undefined) };
}

function useFinish(card: CreditCardRecord, onTold: () => void) {
  const { key } = useRoute();
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const toast = useToast();
  const isOpen = useStaysOpen();

  /** The next screens are about the selected card. */
  const selectCard = () => {
    appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card));
  };

  /** They tell whether an application has arrived. */
  const showRecords = (onRead?: () => void) => {
    selectCard();
    replaceScreen(key, 'PartivoRecordList');
    // The request has told of the lost answer.
    toast.closeAll();
    showDialog({
      content: t('Partivo_outcome_unclear'),
      hideCancelText: true,
      owner: undefined,
      onOk: onRead,
      onClose: onRead,
    });
  };

  const finish = (outcome: Outcome) => {
    markCardsChanged();
    // The answer may come when the customer has been signed out, and another one is here.
    if (!isOpen()) return;
    if (outcome.kind === 'unclear') return showRecords();
    onTold();
    const { installmentAmount, applyDateTime } = outcome.application;
    replaceScreen(key, 'ResultPage', {
      status: 'pending',
      title: t('Partivo_submite_title'),
      price: installmentAmount,
      currency: card.currency,
      customTitleSub: <ReviewNote applyDateTime={applyDateTime} />,
      btnTextSub: t('Partivo_saw_detail'),
      btnFunSub: () => {
        selectCard();
        routeReplace('PartivoRecordList');
      },
      btnText: t('common_done'),
      btnFun: () => {
        selectCard();
        backToCard();
      },
    });
  };
  return { finish, showRecords };
}
