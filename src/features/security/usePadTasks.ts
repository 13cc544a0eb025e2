import { useLocalization, usePayPwdEncrypt, useRequestToast } from '@/hooks';
import type { PayPwdCipher } from '@/hooks/payPassword';
import { useDialog, useToast } from '@/kit';
import {
  changePayPassword,
  type PayPasswordWarrant,
  provePayPassword,
  signBiometricPay,
} from './api';
import type { PadEvent, PadTask } from './padMachine';
import { useBiometricPay } from './useBiometricPay';

interface PadTaskOptions {
  getEntries: () => readonly string[];
  startCode: () => Promise<unknown>;
  /** Nothing more is asked of a customer who has left. */
  isOnScreen: () => boolean;
  onDone: () => void;
  onOfferDeclined: () => void;
}

/** What a task came to, where the journey isn't over with it. */
type Outcome = Promise<PadEvent | undefined>;

type OfferAnswer = 'declined' | 'notEncrypted' | Awaited<ReturnType<typeof signBiometricPay>>;

const LOADING_MS = 10_000;
const OFFER_DELAY_MS = 2000;

const stopped: PadEvent = { name: 'taskStopped' };
const notEncrypted: PadEvent = { name: 'passwordNotEncrypted' };

/** What the pad does with passwords. Each is encrypted on its own, right before it is sent. */
export function usePadTasks({
  getEntries,
  startCode,
  isOnScreen,
  onDone,
  onOfferDeclined,
}: PadTaskOptions) {
  const { post } = useRequestToast();
  const { encryptPwd } = usePayPwdEncrypt();
  const { keepToken, readToken } = useBiometricPay();
  const { showDialog } = useDialog();
  const toast = useToast();
  const { t } = useLocalization();

  /** Gives undefined after a failure, of which the request has told the user. */
  const attempt = async <Answer>(request: Promise<Answer>): Promise<Answer | undefined> => {
    const loading = toast.show({ isLoading: true, duration: LOADING_MS });
    const answer = await request.catch(() => undefined);
    toast.close(loading);
    return answer;
  };

  const encrypt = (password: string) => encryptPwd(password).catch(() => undefined);

  const tellChanged = () => {
    toast.show({ title: t('pwd__update_success'), isSuccess: true });
    onDone();
  };

  const change = async (cipher: PayPwdCipher, warrant: PayPasswordWarrant): Outcome => {
    if (!(await attempt(changePayPassword(post, cipher, warrant)))) return stopped;
    tellChanged();
  };

  const switchBiometricPayOn = async (token: string | null | undefined): Outcome => {
    if (!isOnScreen()) return;
    if (!(await keepToken(token))) return stopped;
    onDone();
  };

  const tasks: Record<PadTask, (password: string) => Outcome> = {
    enableBiometricPay: async (password) => {
      const cipher = await encrypt(password);
      if (!cipher) return notEncrypted;
      const answer = await attempt(signBiometricPay(post, cipher));
      return answer ? switchBiometricPayOn(answer.token) : { name: 'currentRefused' };
    },

    proveCurrent: async (password) => {
      const cipher = await encrypt(password);
      if (!cipher) return notEncrypted;
      const isProven = await attempt(provePayPassword(post, cipher));
      return isProven ? { name: 'currentProven', password } : { name: 'currentRefused' };
    },

    changeByPassword: async (password) => {
      const [currentPassword = ''] = getEntries();
      const current = await encrypt(currentPassword);
      const cipher = current && (await encrypt(password));
      return cipher ? change(cipher, { updateType: 'PASSWORD', current }) : notEncrypted;
    },

    changeByBiometrics: async (password) => {
      const token = await readToken();
      if (!token) return stopped;
      const cipher = await encrypt(password);
      return cipher ? change(cipher, { updateType: 'BIOLOGY', token }) : notEncrypted;
    },

    // The code sheet goes on from here.
    sendCode: async () => ((await attempt(startCode())) ? undefined : stopped),
  };

  const askForBiometricPay = (password: string) =>
    new Promise<OfferAnswer>((resolve) => {
      showDialog({
        title: t('pay_verify_tips'),
        content: t('pay_verify_tips1'),
        onOk: async () => {
          const cipher = await encrypt(password);
          resolve(cipher ? await signBiometricPay(post, cipher) : 'notEncrypted');
        },
        onCancel: () => resolve('declined'),
        // Comes after a confirmation too, when the answer is given already.
        onClose: () => resolve('declined'),
      });
    });

  /** Follows the first payment password, which would otherwise be typed again for it. */
  const offerBiometricPay = async (password: string): Outcome => {
    toast.show({ title: t('stavelSetSuccess'), isSuccess: true });
    await new Promise((resolve) => setTimeout(resolve, OFFER_DELAY_MS));
    if (!isOnScreen()) return;

    toast.closeAll();
    const answer = await askForBiometricPay(password);
    if (answer === 'notEncrypted') return notEncrypted;
    if (answer !== 'declined') return switchBiometricPayOn(answer.token);
    onOfferDeclined();
  };

  return { tasks, tellChanged, offerBiometricPay };
}
