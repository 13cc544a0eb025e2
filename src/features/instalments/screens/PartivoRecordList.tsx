/*
 * Lists the instalment records of the selected card under three tabs, one per stage. The page
 * holds two pieces of state: the stage, which decides what Records fetches, and the status to be
 * explained, which opens a sheet. A press on a record travels up from Records to the page, which
 * either opens that sheet or goes to the detail screen. Paging is left to usePagedList and the
 * drawing of the list to PagedCards.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors, withAlpha } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { useLocalization, usePagedList, useRequestToast } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { BottomSheet, Center, TabGroup, Text, View } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { joinNew } from '@/services/requests/pagedList';
import { fetchRecords, type InstalmentRecord, PAGE_SIZE, type ProcessStage } from '../api';
import { PagedCards } from '../components/PagedCards';
import { RecordCard } from '../components/RecordCard';
import { ReviewDays } from '../components/ReviewDays';

/**
 * The order here is the order of the tabs. Stage and position are translated through this list in
 * both directions, so a tab can be moved without touching the rest.
 */
const stages: readonly { stage: ProcessStage; title: MessageKey }[] = [
  { stage: 0, title: 'Partivo_status_title0' },
  { stage: 1, title: 'Partivo_status_title1' },
  { stage: 2, title: 'Partivo_status_title2' },
];

type PartivoRecordListProps = RouteScreenProps<'PartivoRecordList'>;

/** What was split of the card's spending, by how far it is. */
export function PartivoRecordList({ navigation }: PartivoRecordListProps) {
  const { t } = useLocalization();
  const [stage, setStage] = useState<ProcessStage>(0);
  // Does two jobs: undefined keeps the sheet closed, and a status both opens it and picks its
  // text.
  const [explained, setExplained] = useState<InstalmentRecord['status']>();

  // Statuses '1' and '4' have no detail to go to and are explained in place. The others go on with
  // installType, which the detail screen falls back on when the order doesn't name it.
  const open = ({ orderId, installType, status }: InstalmentRecord) => {
    if (status === '1' || status === '4') setExplained(status);
    else navigation.navigate('PartivoRecordDetail', { orderId, installType });
  };

  // An index without an entry in stages leaves the current stage as it is.
  return (
    <OfSelectedCard>
      {(card) => (
        <View style={styles.page}>
          <TabGroup
            tabs={stages.map(({ title }) => t(title))}
            activeIndex={stages.findIndex((one) => one.stage === stage)}
            onTabPress={(index) => setStage(stages[index]?.stage ?? stage)}
            style={styles.tabs}
          />
          {/* Each list has its own pages: none of another stage can get into it. */}
          <Records key={stage} card={card} stage={stage} onOpen={open} />
          <Explanation status={explained} onClose={() => setExplained(undefined)} />
        </View>
      )}
    </OfSelectedCard>
  );
}

type RecordsProps = {
  card: CreditCardRecord;
  stage: ProcessStage;
  onOpen: (record: InstalmentRecord) => void;
};

/**
 * Records are told apart by orderId when a further page joins the list, the same id that serves as
 * key of the cards. Made once outside the component, the function stays the same through every
 * render.
 */
const withFurther = joinNew<InstalmentRecord>(({ orderId }) => orderId);

function Records({ card, stage, onOpen }: RecordsProps) {
  const { post } = useRequestToast();
  // Card and stage are fixed by the props, so the page number is all that the paging has to
  // supply.
  const getData = (page: number) => fetchRecords(post, card.cardNo, stage, page);
  // The page size is the constant that the api module exports next to fetchRecords; a different
  // number here could upset how the end of the list is recognised.
  const pages = usePagedList({
    pageSize: PAGE_SIZE,
    fetchPage: getData,
    merge: withFurther,
    stopsAtFailure: true,
  });
  return (
    <PagedCards
      pages={pages}
      cards={pages.list}
      keyOf={({ orderId }) => String(orderId)}
      renderCard={(record) => (
        <RecordCard record={record} currency={card.currency} onPress={() => onOpen(record)} />
      )}
      endKey="Partivo_only_3_years"
    />
  );
}

/**
 * The type of status includes undefined, which stands for a closed sheet.
 */
type ExplanationProps = { status: InstalmentRecord['status']; onClose: () => void };

/** An application that is under review, or was declined, has no instalments to show. */
function Explanation({ status, onClose }: ExplanationProps) {
  const { t } = useLocalization();
  // The sheet stays mounted, and status alone opens and closes it. Of the two statuses that the
  // page lets through, '1' shows the days of review and '4' the other text.
  return (
    <BottomSheet
      isOpen={status !== undefined}
      onClose={onClose}
      title={t('Partivo_record_detail_title')}
    >
      <Center style={styles.explanation}>
        {status === '1' ? (
          <ReviewDays intlKey="Partivo_status1" />
        ) : (
          <Text variant="body-md" textAlign="center">
            {t('Partivo_status4')}
          </Text>
        )}
      </Center>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tabs: { backgroundColor: colors.background.white },
  explanation: {
    minHeight: 160,
    marginBottom: 24,
    padding: 16,
    borderRadius: radius.xs,
    backgroundColor: withAlpha(colors.brand.blue, 0.06),
  },
});
