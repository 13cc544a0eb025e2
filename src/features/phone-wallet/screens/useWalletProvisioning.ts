/*
 * Adds a card to the phone's wallet in two stages. A preparation, loaded per card, collects the
 * wallet id and the device id and fetches the push payload with them; a tap then checks for Google
 * Play services, takes that payload or prepares a new one, and hands it to the wallet. The
 * module-level `work` marks what is running, and a tap that finds it set does nothing.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { leaveScreen, replaceScreen } from '@/engine/navigation/navigationRef';
import { useLoad, useLoadingToast, useLocalization, useRequestToast } from '@/hooks';
import { useToast } from '@/kit';
import type { Post } from '@/services/requests/post';
import { isUntold } from '@/services/requests/toldFailures';
import { fetchPushPayload, type PushPayload } from '../api';
import { TOKEN_STATE_NEEDS_IDENTITY_VERIFICATION, useGPayMethods } from '../offers/useGPayMethods';
import type { WalletCardItem } from '../walletCards';

/** The work under way, of whichever screen: the wallet takes one card at a time. */
let work: symbol | undefined;

/** Gets ready what the wallet needs of the card, and gives what adds it. */
export function useWalletProvisioning(card: WalletCardItem): () => Promise<void> {
  const { t } = useLocalization();
  const toast = useToast();
  const showLoading = useLoadingToast();
  const { post } = useRequestToast();
  const { key } = useRoute();
  const navigation = useNavigation();
  const wallet = useGPayMethods();

  /** Holds back all other work until this has ended, in whatever way. */
  async function alone<Result>(run: () => Promise<Result>): Promise<Result> {
    const mark = Symbol('work');
    work = mark;
    try {
      // Awaited inside the `try`, so that `finally` runs after the work has settled and not as
      // soon as it has started.
      return await showLoading(run);
    } finally {
      // A later run overwrites `work` with its own mark. If A starts, then B, and A ends first,
      // the marks differ and B stays protected.
      if (work === mark) work = undefined;
    }
  }

  const prepare = (post: Post): Promise<PushPayload> =>
    alone(async () => {
      const clientCustomerId = await wallet.getActiveWalletId();
      const deviceId = await wallet.getStableHardwareId();
      const cardNumber = card.cardNoEncryptV2;
      return fetchPushPayload(post, { cardNumber, clientCustomerId, deviceId });
    });
  const { data } = useLoad(prepare, { key: card.cardNoEncryptV2 });

  /** For whoever taps after a preparation that has failed. */
  const prepareAnew = () =>
    prepare(post).catch((failure) => {
      // Speaks up only if the screen is still in front and `isUntold` accepts the failure. The
      // catch gives `undefined`, which ends the tap at the payload check.
      if (navigation.isFocused() && isUntold(failure))
        toast.show({ description: t('quick_pass_not_ready') });
    });

  const hand = async ({ username, ...data }: PushPayload): Promise<void> => {
    const { sdkTokenId } = card;
    // The wallet already holds a token that waits for proof of identity, so that one is taken
    // further under its own `issuerTokenId` instead of pushing the card again.
    if (sdkTokenId?.tokenState === TOKEN_STATE_NEEDS_IDENTITY_VERIFICATION) {
      const { issuerTokenId, tokenServiceProvider, network } = sdkTokenId;
      const { displayName } = data;
      await wallet.tokenize({ issuerTokenId, tokenServiceProvider, network, displayName });
    } else {
      await wallet.pushTokenize2({ ...data, username, name: username });
    }
  };

  return async () => {
    // Taps are dropped, not queued, also while the first preparation is still loading.
    if (work) return;
    const mark = Symbol('check');
    // Set before the first `await`, so a second tap during the check stops at the guard above.
    work = mark;
    const isAvailable = await wallet.isGooglePlayServicesAvailable();
    work = undefined;
    if (!isAvailable) {
      toast.show({ description: t('quick_pass_no_wallet') });
      return;
    }
    const payload = data ?? (await prepareAnew());
    // The wallet would open above another screen.
    if (!payload || !navigation.isFocused()) return;
    // Both outcomes become a boolean, so a refusal by the wallet leads to leaving the screen and
    // not to a rejected press handler.
    const isAdded = await alone(() => hand(payload)).then(
      () => true,
      () => false,
    );
    if (isAdded) replaceScreen(key, 'QuickPassesultPage', { status: 'success' });
    else leaveScreen(key);
  };
}
