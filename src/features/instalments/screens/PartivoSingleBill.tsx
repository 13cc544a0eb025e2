/*
 * Lists the card's transactions that can be split, grouped by day, and takes the chosen one to
 * PartivoPage. Candidates does the work: it loads page after page, remembers the id of the choice
 * and looks the transaction up in the list when it is needed. Coming back to the screen loads the
 * list anew, since a split may have changed it. The footer button appears once there is something
 * to choose, and works once something is chosen.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { formatData } from '@/features/cards/offers/formatData';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { useLocalization, usePagedList, useRequestToast, useSubmit } from '@/hooks';
import { Container, Text, VStack } from '@/kit';
import { TextTime } from '@/kit/display/TextTime';
import { FooterButton } from '@/kit/layout/FooterButton';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { joinNew } from '@/services/requests/pagedList';
import { fetchCandidates, type InstalmentCandidate, PAGE_SIZE } from '../api';
import { CandidateCard } from '../components/CandidateCard';
import { PagedCards } from '../components/PagedCards';

type PartivoSingleBillProps = RouteScreenProps<'PartivoSingleBill'>;

/** Lets one of the transactions be chosen that no statement shows yet, to be split. */
export function PartivoSingleBill({ navigation }: PartivoSingleBillProps) {
  return (
    <OfSelectedCard>{(card) => <Candidates card={card} navigation={navigation} />}</OfSelectedCard>
  );
}

type CandidatesProps = Pick<PartivoSingleBillProps, 'navigation'> & { card: CreditCardRecord };

/**
 * The same id tells transactions apart here and marks the chosen one below.
 */
const withFurther = joinNew<InstalmentCandidate>(({ originTransactionId }) => originTransactionId);

function Candidates({ card, navigation }: CandidatesProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const loadData = (page: number) => fetchCandidates(post, card.cardNo, page);
  const pages = usePagedList({
    pageSize: PAGE_SIZE,
    fetchPage: loadData,
    merge: withFurther,
    stopsAtFailure: true,
  });
  const { list, refresh } = pages;
  // Just the id is kept, not the transaction, so the choice can't hold on to data that a refresh
  // has replaced.
  const [chosenId, choose] = useState<string | number>();

  // Whoever comes back may have split one of them.
  useEffect(() => {
    // The screen also gets focus when it first opens, while its list is loading anyway. Counting
    // only a focus that follows a blur avoids a second load at that point.
    let hasLeft = false;
    const stopBlur = navigation.addListener('blur', () => {
      hasLeft = true;
    });
    const stopFocus = navigation.addListener('focus', () => {
      if (hasLeft) refresh();
    });
    // The effect runs again whenever refresh changes; without removing both listeners, old ones
    // would pile up and one return would refresh several times.
    return () => {
      stopBlur();
      stopFocus();
    };
  }, [navigation, refresh]);

  // Undefined while nothing is chosen, and also when a refreshed list no longer holds the id; the
  // button is then disabled.
  const chosen = list.find(({ originTransactionId }) => originTransactionId === chosenId);
  // Three fields that are there for showing are taken out, and the rest of the transaction becomes
  // the route params. The 'AR' marks it as a single transaction, as PartivoRecordDetail reads it
  // too.
  const { submit: goOn } = useSubmit(async () => {
    if (!chosen) return;
    const { merchantName, transactionDesc, postFlag, ...transaction } = chosen;
    navigation.navigate('PartivoPage', { installType: 'AR', ...transaction });
  });

  // The cards are days, while the pages count transactions. Grouping runs over the whole joined
  // list and not page by page, and the date is the key of a card, so a day may appear just once
  // among the groups.
  return (
    <Container
      gutter={false}
      footer={
        list.length > 0 && (
          <FooterButton disabled={!chosen} onPress={goOn}>
            {t('Partivo_Next')}
          </FooterButton>
        )
      }
    >
      <PagedCards
        pages={pages}
        cards={formatData(list)}
        keyOf={({ transactionDate }) => transactionDate}
        header={<Header card={card} hasList={list.length > 0} />}
        emptyKey="Partivo_no_transactions"
        hasFooter={list.length > 0}
        renderCard={({ transactionDate, data }) => (
          <VStack style={styles.day}>
            <TextTime value={transactionDate} variant="subtitle-sm" color="text-sec" />
            <CandidateCard
              candidates={data}
              currency={card.currency}
              chosenId={chosenId}
              onChoose={choose}
            />
          </VStack>
        )}
      />
    </Container>
  );
}

/**
 * The hint on choosing would make no sense above an empty list, so it waits for the first
 * transactions.
 */
function Header({ card, hasList }: { card: CreditCardRecord; hasList: boolean }) {
  const { t } = useLocalization();
  return (
    <VStack style={styles.header}>
      <CardListHeader card={card} cardNoPrefix={`${t('statement__card_no')} `} />
      {hasList && <Text variant="body-md">{t('Partivo_single_tip')}</Text>}
    </VStack>
  );
}

const styles = StyleSheet.create({
  header: { gap: 16 },
  day: { gap: 8 },
});
