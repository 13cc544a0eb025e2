/*
 * Draws the page that shows the carbon footprint of a card and turns its whole credit balance into
 * an offset. OfRewardedCard supplies the card, and Footprint loads the emissions for the figure,
 * the chart and the note below it. The credits come another way: OffsetCard shows the statistics
 * from useCardRewards, while useCarbonOffset reads them from appStore when it sends. A press leads
 * from the offer through the dialog to the request, then to a toast and, if the page is still in
 * front, to EarningsHistory.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useLoad, useLoadingToast, useLocalization, useRequestToast } from '@/hooks';
import { Button, Container, HStack, Skeleton, Text, useDialog, useToast } from '@/kit';
import { getCurrencyAmount } from '@/kit/display/currencyObj';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { type CarbonFootprint, fetchCarbonFootprint, offsetCarbon } from '../../api';
import { AdaptiveHorizontalView } from '../../components/AdaptiveHorizontalView';
import { CarbonEmissions } from '../../components/CarbonEmissions';
import { OfRewardedCard } from '../../components/OfRewardedCard';
import { refreshStatistics } from '../../rewardData';
import { useCardRewards } from '../../useCardRewards';
import { useRewardUse } from '../../useRewardUse';
import { CarbonOverviewBg } from './CarbonOverviewBg';
import { barColors, RewardBarChart } from './RewardBarChart';

/** The least that can be offset, in the currency of the credits. */
const LEAST_OFFSET = 2;

type CarbonOverviewProps = RouteScreenProps<'CarbonOverview'>;

/** What a card's spending causes, and what its credits can make up for. */
export function CarbonOverview({ navigation }: CarbonOverviewProps) {
  return (
    <OfRewardedCard>{(card) => <Footprint card={card} navigation={navigation} />}</OfRewardedCard>
  );
}

type FootprintProps = Pick<CarbonOverviewProps, 'navigation'> & { card: CreditCardRecord };

/**
 * Only the chart and its note wait inside LoadedPage. The figure above them is drawn from the
 * start without a value and taken away if the load fails. The offset card depends on neither, so
 * credits can be used while the footprint is loading or after it has failed.
 */
function Footprint({ card, navigation }: FootprintProps) {
  const { t } = useLocalization();
  const footprint = useLoad((post) => fetchCarbonFootprint(post, card));

  return (
    <Container scroll gutter={false}>
      <CarbonOverviewBg />
      <View style={styles.page}>
        <View style={styles.titles}>
          <Text variant="heading-lg" color="text-on-primary">
            {t('carbon_overview_title')}
          </Text>
          <Text variant="body-md" color="text-on-primary">
            {t('carbon_overview_subtitle')}
          </Text>
        </View>
        {!footprint.hasFailed && <FootprintCard footprint={footprint.data} />}
        <OffsetCard card={card} navigation={navigation} />
        <LoadedPage load={footprint} placeholder={<Skeleton style={styles.placeholder} />}>
          {({ footOffsetList, footPrintOtherInfo }) => (
            <>
              <View style={styles.chart}>
                <AdaptiveHorizontalView
                  padding={4}
                  leftComponent={<TitleComponent title={t('carbon_overview_chart_title')} />}
                  rightText={t('carbon_overview_chart_subtitle')}
                  rightTextProps={{ color: 'text-sec', fontSize: 12 }}
                />
                <RewardBarChart footOffsetList={footOffsetList} />
              </View>
              <Text variant="caption-sm-400" color="text-sec">
                {footPrintOtherInfo}
              </Text>
            </>
          )}
        </LoadedPage>
      </View>
    </Container>
  );
}

function FootprintCard({ footprint }: { footprint: CarbonFootprint | undefined }) {
  const { t } = useLocalization();
  return (
    <View style={styles.card}>
      <TitleComponent title={t('carbon_overview_footprint_title')} color={barColors.footprint} />
      <AdaptiveHorizontalView
        alignItems="baseline"
        leftComponent={
          <CarbonEmissions value={footprint?.footPrintCurrAmount} size="lg" color="text-default" />
        }
        rightText={t('carbon_overview_footprint_desc')}
        rightTextProps={{ color: 'text-sec', fontSize: 12 }}
      />
    </View>
  );
}

function OffsetCard({ card, navigation }: FootprintProps) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const toast = useToast();
  const { statistics, symbol } = useCardRewards();
  // Missing statistics and NaN both become 0 here, so the comparison below finds too little. The
  // amount on the card is passed on without this step, so that an unknown balance isn't turned
  // into 0 there.
  const balance = statistics?.balance || 0;
  const currency = statistics?.currency ?? '';
  const isEnough = balance >= LEAST_OFFSET;
  const { isBusy, isInDoubt, check, use } = useCarbonOffset(card, navigation);

  // The order matters: doubt about the balance comes first, because comparing an outdated figure
  // with the minimum would tell nothing. With 1.99 credits the toast names the minimum, with 2 the
  // dialog opens.
  const offer = () => {
    // Nothing is offered of a balance that may be used up.
    if (isInDoubt) return void check();
    if (!isEnough)
      return void toast.show({ title: t('carbon_offset_minimum_toast', { currency: symbol }) });
    showDialog({
      title: t('carbon_overview_offset'),
      content: t('carbon_offset_dialog_desc', { amount: getCurrencyAmount(balance, currency) }),
      confirmText: t('common_confirm'),
      // Nothing is sent before this confirmation. The dialog gets no promise to wait for, and the
      // progress shows in the button through isBusy.
      onOk: () => void use(),
    });
  };

  // The button is dimmed rather than disabled when the credits are too few, since a press must
  // still reach the toast that explains why.
  return (
    <View style={styles.card}>
      <TitleComponent title={t('carbon_overview_offset_title')} />
      <HStack style={styles.offset}>
        <KnownAmount
          value={statistics?.balance}
          currency={currency}
          fontSize={28}
          fontWeight="700"
          lineHeight={34}
        />
        <Button
          variant="primary"
          size="sm"
          loading={isBusy}
          onPress={offer}
          style={[styles.button, !isEnough && styles.dimmed]}
        >
          {t('carbon_overview_offset_action')}
        </Button>
      </HStack>
    </View>
  );
}

/**
 * Gives the steps of an offset to useRewardUse: how to send it, how to load and read the balance
 * afterwards, and what to do on success. OffsetCard gets back the state and the two actions, check
 * and use.
 */
function useCarbonOffset(card: CreditCardRecord, navigation: FootprintProps['navigation']) {
  const { t } = useLocalization();
  const toast = useToast();
  const showLoading = useLoadingToast();
  const { post } = useRequestToast();

  // Reads the store at the moment of the call. A value taken during rendering would stay in the
  // callbacks below after the store had moved on.
  const readStatistics = () => appStore.getState().user.equityStatistics;

  // The kind keeps this use apart from others of the same card: a redemption of miles that got no
  // answer doesn't stop an offset.
  return useRewardUse({
    card,
    kind: 'credits',
    send: () =>
      showLoading(() => {
        // The whole balance is sent, there is no choice of a part. Without statistics the balance
        // is 0 and the customer's id undefined.
        const { balance = 0, loyaltyCustomerId } = readStatistics() ?? {};
        return offsetCarbon(post, { balance, loyaltyCustomerId });
      }),
    loadBalance: (by) => refreshStatistics(by, card),
    readBalance: () => readStatistics()?.balance || 0,
    onDone: () => {
      toast.show({ title: t('carbon_offset_success_toast') });
      // The customer may have left the page while the request was running. Without this check the
      // success would pull them away from wherever they are now.
      if (navigation.isFocused()) navigation.navigate('EarningsHistory');
    },
  });
}

type TitleComponentProps = { title: string; color?: string };

/**
 * The marker has the colour of the offset bars unless another is given. The footprint card passes
 * that of its own bars, so the headings match the chart.
 */
function TitleComponent({ title, color = barColors.offset }: TitleComponentProps) {
  return (
    <HStack style={styles.title}>
      <View style={[styles.marker, { backgroundColor: color }]} />
      <Text variant="heading-xxxs">{title}</Text>
    </HStack>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingHorizontal: 16, paddingVertical: 20 },
  titles: { gap: 4, marginBottom: 10 },
  card: { gap: 8, padding: 16, borderRadius: 8, backgroundColor: colors.background.white },
  offset: { alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  button: { minWidth: 120 },
  dimmed: { opacity: 0.5 },
  placeholder: { height: 240 },
  chart: {
    gap: 12,
    paddingVertical: 16,
    borderRadius: 8,
    backgroundColor: colors.background.white,
  },
  title: { alignItems: 'center', gap: 6 },
  marker: { width: 4, height: 12, borderRadius: 1 },
});
