import { useState } from 'react';
import { isAccountCard } from '@/engine/configuration/isAccountCard';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { usePaySettingFun } from '@/features/pay/offers/usePaySettingFun';
import { OTPInputCard } from '@/forms/codeSheet/OTPInputCard';
import { ResultPage } from '@/forms/results';
import { useLoad, useLocalization, useRefreshOperations, useSubmit } from '@/hooks';
import { ACTIVATE_TYPE } from '@/services/requests/activateCard';
import { postQuietly } from '@/services/requests/postQuietly';
import { needsActivation } from '../api';
import type { BindingOrigin } from '../routes';
import { leadOn, type WayOn } from './leadOn';

type BoundOnTheWayProps = {
  from: Exclude<BindingOrigin, 'threeds'>;
  product?: string;
  /** The whole number, as it was typed. */
  cardNo?: string;
};

const texts = {
  campaign: {
    active: 'campaign_bind_success_active_desc',
    goOn: 'campaign_bind_success_active_cta',
  },
  cashCentre: { active: 'cash_bind_success_active_desc', goOn: 'cash_bind_success_active_cta' },
} as const;

/** For who linked a card to go on with something else, which may take an active card. */
export function BoundOnTheWay({ from, product, cardNo }: BoundOnTheWayProps) {
  const { t } = useLocalization();
  const { activeCardFun } = usePaySettingFun();
  const newCard = useNewCard(cardNo);
  const [isSendingCode, setSendingCode] = useState(false);
  const go = (way: WayOn) => leadOn(from, way, product);

  const { submit: activate } = useSubmit(async (card: CreditCardRecord) => {
    await activeCardFun({ ...card, activateType: ACTIVATE_TYPE.virtual, cardNumber: card.cardNo });
    // An account card has a result page of its own.
    if (!isAccountCard(card)) go('activated');
  });

  const { active, goOn } = from === 'campaign' ? texts.campaign : texts.cashCentre;
  const page = { banner: null, title: t('cash_bind_success_title') };
  if (!newCard) return <ResultPage {...page} />;
  if (!newCard.isInactive) {
    return (
      <ResultPage {...page} titleSub={t(active)} btnText={t(goOn)} btnFun={() => go('continued')} />
    );
  }
  const { card } = newCard;
  return (
    <>
      <ResultPage
        {...page}
        titleSub={t('cash_bind_success_inactive_desc')}
        btnText={t('cash_bind_success_inactive_cta')}
        btnFun={() => (card ? setSendingCode(true) : go('continued'))}
        btnTextSub={t('cash_bind_success_skip')}
        btnFunSub={() => go('skipped')}
      />
      {card && (
        <OTPInputCard
          cardNo={card.cardNo}
          startOTP={isSendingCode}
          setStartOTP={setSendingCode}
          onOk={() => void activate(card)}
        />
      )}
    </>
  );
}

/** Finds out whether the card that was linked has to be activated, and which of the list it is. */
function useNewCard(cardNo: string | undefined) {
  const { refreshData } = useRefreshOperations();
  const [known] = useState(
    () =>
      new Set(appStore.getState().creditCard.creditCardList.map((card) => card.customerCardInfoId)),
  );
  const { data } = useLoad(
    async () => {
      const refreshed = refreshData('creditCardList').catch(() => ({ cardList: [] }));
      const isInactive = cardNo
        ? await needsActivation(postQuietly, cardNo).catch(() => false)
        : false;
      if (!isInactive) return { isInactive };
      const cards: readonly CreditCardRecord[] = (await refreshed).cardList;
      return { isInactive, card: cards.find((card) => !known.has(card.customerCardInfoId)) };
    },
    { on: 'mount' },
  );
  return data;
}
