import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { type AGREEMENT, CONSENT } from '@/engine/store/records/accountRecords';
import { useLocalization } from '@/hooks';
import { useDialog } from '@/kit';
import type { Receiver } from '../receiving';

type TopUpTerms = (typeof AGREEMENT)['bankTopUp' | 'tokenTopUp'];

/** Whether the customer has never accepted the terms of a way to top up. Changed ones don't count. */
export function lacksTerms(type: TopUpTerms): boolean {
  return appStore
    .getState()
    .user.userAgreementList.some(
      ({ agreementType, expirationFlag }) =>
        agreementType === type && expirationFlag === CONSENT.never,
    );
}

/**
 * Lets a customer receive on the account only with its terms accepted, and leads to them otherwise.
 * Cards need none.
 */
export function useAccountTerms(type: TopUpTerms) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();

  return ({ creditTabsFlag }: Receiver, go: () => void): void => {
    const lacksAccount = appStore.getState().user.unAgreementTessary;
    if (creditTabsFlag || !(lacksAccount || lacksTerms(type))) {
      go();
      return;
    }
    showDialog({
      content: t('receive_enabled'),
      onOk: () =>
        lacksAccount ? routePush('TessaryAgree', { backType: 'back' }) : routePush('TessaryIndex'),
    });
  };
}
