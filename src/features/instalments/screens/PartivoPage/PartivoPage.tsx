/*
 * Loads the offer for a statement or a transaction and hands it, with a preselected term, to the
 * application form. The route's parameters decide which request is made and which title is shown.
 * Until there is an offer with a term, a skeleton stands in; an empty offer leads back at once and
 * a failed request after a short delay.
 */
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { type Load, useLoad, useLocalization } from '@/hooks';
import { LoadingSkeleton } from '@/kit/display/EmptyStatus';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchSingleOffer, type InstalmentOffer, searchBillOffer } from '../../api';
import { applyDefaultTerm } from '../../offerRules';
import { type InstalmentSubject, isBill, offerBody } from '../../requestBodies';
import { Application } from './Application';

export type PartivoPageParams = InstalmentSubject;

type PartivoPageProps = RouteScreenProps<'PartivoPage'>;

/** Splits the last statement, or one transaction, into monthly instalments. */
export function PartivoPage({ route, navigation }: PartivoPageProps) {
  const { t } = useLocalization();
  // Opened without parameters, the page gets an empty subject, which counts as the statement.
  const subject = route.params ?? {};
  const title = t(isBill(subject) ? 'Partivo_page_title' : 'Partivo_page_title_single');
  // Set in a layout effect so that the header has its title before the screen is painted.
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  return (
    <OfSelectedCard>
      {(card) => <Offer card={card} subject={subject} navigation={navigation} />}
    </OfSelectedCard>
  );
}

type OfferProps = Pick<PartivoPageProps, 'navigation'> & {
  card: CreditCardRecord;
  subject: InstalmentSubject;
};

function Offer({ card, subject, navigation }: OfferProps) {
  const offer = useLoad((post) =>
    isBill(subject)
      ? searchBillOffer(post, card.cardNo)
      : fetchSingleOffer(post, offerBody(subject)),
  );
  useLeavingWithoutOffer(offer, navigation);

  // Stays undefined while loading, so the form isn't mounted before it has an option to start
  // with.
  const option = offer.data && applyDefaultTerm(offer.data.tradingList);
  if (!offer.data || !option) return <LoadingSkeleton lines={8} />;
  return (
    <Application
      card={card}
      subject={subject}
      offer={offer.data}
      defaultOption={option}
      navigation={navigation}
    />
  );
}

/** For the message of the failed request to be read. */
const FAILURE_MS = 1200;

/** There is nothing to do here without an offer. */
function useLeavingWithoutOffer(
  { data, hasFailed }: Load<InstalmentOffer>,
  navigation: OfferProps['navigation'],
): void {
  // False while data is undefined: loading isn't mistaken for an empty offer.
  const isEmpty = data?.tradingList.length === 0;
  // An effect event sees the current navigation without being a dependency, so a new navigation
  // object neither restarts the timer nor leaves twice.
  const leave = useEffectEvent(() => {
    if (navigation.canGoBack()) navigation.goBack();
  });

  useEffect(() => {
    if (isEmpty) leave();
  }, [isEmpty]);
  useEffect(() => {
    if (!hasFailed) return;
    const timer = setTimeout(() => leave(), FAILURE_MS);
    // Leaving the page earlier cancels the timer, which would otherwise close the screen beneath.
    return () => clearTimeout(timer);
  }, [hasFailed]);
}
