import { failedLoads } from '@/engine/http/failedLoads';
import { appStore } from '@/engine/store/appStore';
import { useSendPassword } from '@/forms/newPassword/useSendPassword';
import {
  useLoadingToast,
  useLocalization,
  useOutcome,
  usePayPwdEncrypt,
  useRequestToast,
} from '@/hooks';
import { useDialog, useToast } from '@/kit';
import { isPasswordRefused } from '@/services/requests/errorPolicy';
import { isPasswordUnsent, isProofRefused } from '@/services/requests/payPassword';
import {
  changePayPassword,
  type PayPasswordWarrant,
  provePayPassword,
  signBiometricPay,
} from './api';
import { useBiometricPay } from './offers/useBiometricPay';
import type { PadEvent, PadTask } from './padMachine';

type PadTaskOptions = {
  getEntries: () => readonly string[];
  startCode: () => Promise<unknown>;
  /** Nothing more is asked of a customer who has left. */
  isOnScreen: () => boolean;
  onDone: () => void;
  /** The first password is set, and biometric payment stays off. */
  onOfferDeclined: () => void;
};

/** What a task came to, where the journey isn't over with it. */
type Outcome = Promise<PadEvent | undefined>;

/** None was asked for, or no password could be sent for it. */
type OfferAnswer = Awaited<ReturnType<typeof signBiometricPay>> | undefined;

const OFFER_DELAY_MS = 2000;

const stopped: PadEvent = { name: 'taskStopped' };
const notJudged: PadEvent = { name: 'passwordNotJudged' };
const refused: PadEvent = { name: 'currentRefused' };

const stop = () => stopped;
const judge = (reason: unknown) => (isPasswordRefused(reason) ? refused : notJudged);

/** The page itself tells of a wrong password. */
const takeNote = (reason: unknown) => {
  if (isPasswordRefused(reason) && isProofRefused(reason)) failedLoads.note(reason);
  throw reason;
};

/** What the pad does with passwords. Each is encrypted on its own, right before it is sent. */
export function usePadTasks({
  getEntries,
  startCode,
  isOnScreen,
  onDone,
  onOfferDeclined,
}: PadTaskOptions) {
  const { post } = useRequestToast();
  const { encryptPwd: encrypt } = usePayPwdEncrypt();
  const { tellFailure } = useOutcome();
  const { keepToken, readToken } = useBiometricPay();
  const { showDialog } = useDialog();
  const toast = useToast();
  const showLoading = useLoadingToast();
  const sendPassword = useSendPassword('pwd_pay_update_unclear');
  const { t } = useLocalization();

  const eventAfter = (reason: unknown, nameFailure: (reason: unknown) => PadEvent): PadEvent => {
    const event = isPasswordUnsent(reason) ? notJudged : nameFailure(reason);
    // The password disappears, and requests say nothing of most time-outs.
    if (event === notJudged && isOnScreen()) tellFailure(reason);
    return event;
  };

  /** Shows that the server is at work. The user has been told of a failure when the pad hears of it. */
  const attempt = async <Answer>(
    work: Promise<Answer>,
    nameFailure: (reason: unknown) => PadEvent,
    goOn: (answer: Answer) => PadEvent | undefined | Outcome,
  ): Outcome => {
    const finish = await showLoading(() =>
      work.then(
        (answer) => () => goOn(answer),
        (reason) => () => eventAfter(reason, nameFailure),
      ),
    );
    return finish();
  };

  const tellChanged = (): undefined => {
    toast.show({ title: t('pwd__update_success'), isSuccess: true });
    onDone();
  };

  const change = (password: string, getWarrant: () => Promise<PayPasswordWarrant>): Outcome => {
    const changing = async () => {
      const warrant = await getWarrant();
      const cipher = await encrypt(password);
      return sendPassword(() => changePayPassword(post, cipher, warrant), onDone);
    };
    return attempt(changing(), stop, (isChanged) => (isChanged ? tellChanged() : stopped));
  };

  const switchBiometricPayOn = async (token: string | null | undefined): Outcome => {
    if (!isOnScreen()) return;
    if (!(await keepToken(token))) return stopped;
    onDone();
  };

  const tasks: Record<PadTask, (password: string) => Outcome> = {
    enableBiometricPay: (password) =>
      attempt(
        encrypt(password)
          .then((cipher) => signBiometricPay(post, cipher))
          .catch(takeNote),
        judge,
        ({ token }) => switchBiometricPayOn(token),
      ),

    proveCurrent: (password) =>
      attempt(
        encrypt(password)
          .then((cipher) => provePayPassword(post, cipher))
          .catch(takeNote),
        judge,
        () => ({ name: 'currentProven', password }),
      ),

    changeByPassword: (password) => {
      const [currentPassword = ''] = getEntries();
      return change(password, async () => ({
        updateType: 'PASSWORD',
        current: await encrypt(currentPassword),
      }));
    },

    changeByBiometrics: async (password) => {
      const token = await readToken();
      return token ? change(password, async () => ({ updateType: 'BIOLOGY', token })) : stopped;
    },

    // The code sheet goes on from here.
    sendCode: () => attempt(startCode(), stop, () => undefined),
  };

  const askForBiometricPay = (password: string) =>
    new Promise<OfferAnswer>((resolve) => {
      showDialog({
        title: t('pay_verify_tips'),
        content: t('pay_verify_tips1'),
        onOk: async () => {
          const cipher = await encrypt(password).catch(tellFailure);
          resolve(cipher ? await signBiometricPay(post, cipher) : undefined);
        },
        // Comes after a confirmation too, when the answer is given already.
        onGone: () => resolve(undefined),
      });
    });

  /**
   * Follows the first payment password, which would otherwise be typed again for it. That one is set,
   * whatever becomes of the offer: the pad has nothing left to do.
   */
  const offerBiometricPay = async (password: string): Promise<void> => {
    toast.show({ title: t('stavelSetSuccess'), isSuccess: true });
    if (!appStore.getState().global.isBiometricAvailable) return onDone();
    await new Promise((resolve) => setTimeout(resolve, OFFER_DELAY_MS));
    if (!isOnScreen()) return;

    toast.closeAll();
    const answer = await askForBiometricPay(password);
    const isOn = answer && isOnScreen() && (await keepToken(answer.token));
    if (isOn) onDone();
    else onOfferDeclined();
  };

  return { tasks, tellChanged, offerBiometricPay };
}
