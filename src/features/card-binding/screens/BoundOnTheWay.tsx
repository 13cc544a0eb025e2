/*
 * Shows the result page after a card was linked for a campaign or the cash centre. Until the load
 * gives its data, the page has a title and no button. The load then tells whether the new card is
 * inactive and which record of the refreshed list it is. An active card offers one way on; an
 * inactive one offers activation or skipping, and leadOn turns the way chosen into navigation.
 */
import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { ActivationOnTheWay } from '@/features/pay/offers/ActivationOnTheWay';
import { ResultPage } from '@/forms/results';
import { useLoad, useLocalization, useRefreshOperations } from '@/hooks';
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
  loan: { active: 'cash_bind_success_active_desc', goOn: 'cash_bind_success_active_cta' },
  transfer: { active: 'cash_bind_success_remitto_desc', goOn: 'cash_bind_success_remitto_cta' },
} as const;

/**
 * A campaign ignores the product. For the cash centre, "remitto" gets the transfer texts, and a
 * different or missing product gets the loan texts.
 */
function textsFor(from: BoundOnTheWayProps['from'], product?: string) {
  if (from === 'campaign') return texts.campaign;
  return product === 'remitto' ? texts.transfer : texts.loan;
}

/** For who linked a card to go on with something else, which may take an active card. */
export function BoundOnTheWay({ from, product, cardNo }: BoundOnTheWayProps) {
  const { t } = useLocalization();
  const newCard = useNewCard(cardNo);
  const [isActivating, setActivating] = useState(false);
  const go = (way: WayOn) => leadOn(from, way, product);

  const { active, goOn } = textsFor(from, product);
  const page = { banner: null, title: t('cash_bind_success_title') };
  if (!newCard) return <ResultPage {...page} />;
  if (!newCard.isInactive) {
    return (
      <ResultPage {...page} titleSub={t(active)} btnText={t(goOn)} btnFun={() => go('continued')} />
    );
  }
  // The record can be undefined although the card is inactive. There is nothing to activate then,
  // so the main button goes on as "continued".
  const { card } = newCard;
  return (
    <>
      <ResultPage
        {...page}
        titleSub={t('cash_bind_success_inactive_desc')}
        btnText={t('cash_bind_success_inactive_cta')}
        btnFun={() => (card ? setActivating(true) : go('continued'))}
        btnTextSub={t('cash_bind_success_skip')}
        btnFunSub={() => go('skipped')}
      />
      {card && (
        <ActivationOnTheWay
          card={card}
          isStarting={isActivating}
          setStarting={setActivating}
          onActivated={() => go('activated')}
        />
      )}
    </>
  );
}

/** Finds out whether the card that was linked has to be activated, and which of the list it is. */
function useNewCard(cardNo: string | undefined) {
  const { refreshData } = useRefreshOperations();
  // The initializer runs on the first render alone, so these ids stay as they were before the load
  // below refreshes the list.
  const [known] = useState(
    () =>
      new Set(appStore.getState().creditCard.creditCardList.map((card) => card.customerCardInfoId)),
  );
  // Both requests catch their own failure, so one that fails doesn't spoil the other: the card
  // then counts as active, or the list as empty.
  const { data } = useLoad(async () => {
    // Whoever goes on is judged by the list, so it has to know the card by then.
    const [isInactive, { cardList }] = await Promise.all([
      cardNo ? needsActivation(postQuietly, cardNo).catch(() => false) : false,
      refreshData('creditCardList').catch(() => ({ cardList: [] })),
    ]);
    const cards: readonly CreditCardRecord[] = cardList;
    // The new card is the first whose id wasn't known: with 11 and 12 known and 11, 12, 13 in the
    // answer, it is 13.
    return { isInactive, card: cards.find((card) => !known.has(card.customerCardInfoId)) };
  });
  return data;
}
