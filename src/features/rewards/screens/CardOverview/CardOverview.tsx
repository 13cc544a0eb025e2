/*
 * Draws the rewards page of one card, and draws nothing below the title bar's card area until both
 * the card and its programme are known. From then on two loads run side by side: one refreshes
 * what the store holds about programmes and miles, the other fetches the spending by category and
 * hands it down as a summary. The headline amounts come from useCardRewards instead, so they do
 * not wait for the spending. Screen height decides whether the category list scrolls by itself or
 * the whole page does, and the programme's name decides which texts, chart and buttons appear.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useLoad, useLocalization } from '@/hooks';
import {
  Button,
  ChevronRightIcon,
  HStack,
  LinearGradient,
  NavBar,
  Pressable,
  ScrollView,
  Skeleton,
  Text,
} from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { cardSurface } from '@/kit/layout/cardSurface';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import type { Post } from '@/services/requests/post';
import { type CategorySpendSummary, fetchCategorySpend } from '../../api';
import { IFastDialog } from '../../components/IFastDialog';
import { OfRewardedCard } from '../../components/OfRewardedCard';
import { RewardPieChart } from '../../components/RewardPieChart';
import { RewardValue } from '../../components/RewardValue';
import { partnerOf } from '../../partnerOf';
import { findMilesRow, refreshChangeRules, refreshMilesTotal } from '../../rewardData';
import { useCardRewards } from '../../useCardRewards';
import { CategoryPanel } from './CategoryPanel';
import { programmeTexts, tierTexts, upgradeText } from './overviewTexts';

/** Between the system's bars: on lower screens the list of what was spent would be no more than a slit. */
const LOWEST_WITH_OWN_LIST = 640;

/** What a card has earned in this billing period, and the ways to everything about its rewards. */
export function CardOverview({ navigation }: RouteScreenProps<'CardOverview'>) {
  const { t } = useLocalization();
  // While this is empty the render function below yields an empty value, so Overview is not
  // mounted and neither of its loads begins.
  const { programme } = useCardRewards();

  return (
    <LinearGradient
      colors={['#C3D8FF', colors.background.default]}
      locations={[0, 0.5]}
      style={styles.page}
    >
      <NavBar title={t('routeName_card_overview')} onBack={() => navigation.goBack()} />
      <OfRewardedCard>
        {(card) =>
          programme && <Overview card={card} programme={programme} navigation={navigation} />
        }
      </OfRewardedCard>
    </LinearGradient>
  );
}

/**
 * The card is needed for the two loads alone, which is why Summary and Buttons take these props
 * without it. The programme is a plain string here because the caller has already ruled out a
 * missing one.
 */
type OverviewProps = Pick<RouteScreenProps<'CardOverview'>, 'navigation'> & {
  card: CreditCardRecord;
  programme: string;
};

/**
 * Builds the page once and then places it either directly or inside a ScrollView, so both layouts
 * share the same content. The details grow into the remaining height just when they have their own
 * list, since inside a scrolling page there is no fixed height to grow into.
 */
function Overview({ card, programme, navigation }: OverviewProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useSafeAreaFrame();
  // The frame's height includes the system's bars, so both insets come off first. A frame of 800
  // with insets of 47 and 34 leaves 719, which is enough for a list of its own; 568 with 20 and 0
  // leaves 548, so there the whole page scrolls.
  const hasOwnList = height - top - bottom >= LOWEST_WITH_OWN_LIST;
  // Its result is dropped on purpose: loadProgrammes returns nothing, and what it brings is looked
  // up in the store.
  useLoad((post) => loadProgrammes(post, card));
  const spending = useLoad((post) => fetchCategorySpend(post, card));

  const page = (
    <>
      <Summary programme={programme} navigation={navigation} />
      <View style={[styles.details, hasOwnList && styles.filling]}>
        <LoadedPage load={spending} placeholder={<Skeleton style={styles.placeholder} />}>
          {(summary) => <Details programme={programme} summary={summary} hasOwnList={hasOwnList} />}
        </LoadedPage>
      </View>
    </>
  );
  // The buttons stand outside the scrolling part, so they stay in view at either height. The
  // bottom inset is added around them and not to the page, which keeps them clear of the system's
  // bar.
  return (
    <>
      {hasOwnList ? page : <ScrollView style={styles.filling}>{page}</ScrollView>}
      <View style={{ paddingBottom: bottom }}>
        <Buttons programme={programme} navigation={navigation} />
      </View>
    </>
  );
}

/** Miles that were earned before the programme was changed are told by a call of their own. */
async function loadProgrammes(post: Post, card: CreditCardRecord): Promise<void> {
  // This has to finish before the store is read, so that the checks below judge the state it
  // leaves behind and not an older one. If it fails, the miles are not asked for either.
  await refreshChangeRules(post, card);
  const { equityStatistics, accountInformationList: rows } = appStore.getState().user;
  // Without the account rows or the statistics there is nothing to judge by, and a card that earns
  // miles now needs no separate call.
  if (!rows || !equityStatistics || equityStatistics.loyaltyProjectId === 'MILES') return;
  const miles = findMilesRow(rows);
  // Asks again when the row is missing, has no family name, or has a balance that is zero or no
  // number. A row with family 'TAN' and balance '1200' is kept, while '0' gives 0 and an absent
  // balance gives NaN, and both lead to the call.
  if (!miles?.family || !Number(miles.balance)) await refreshMilesTotal(post, card);
}

/**
 * Shows the expected earnings for any programme, and adds the line for exchanging miles when the
 * programme is MILES and the balance is high enough.
 */
function Summary({ programme, navigation }: Omit<OverviewProps, 'card'>) {
  const { t } = useLocalization();
  const { statistics } = useCardRewards();
  // The balance has to exceed this, not just reach it: with a multiple of 1000, a balance of 1000
  // shows no exchange line and 1001 does.
  const multiple = useAppConfig((config) => config.loyaltyConversionMultiple);
  // Missing statistics or an unreadable balance give NaN, which becomes 0 so that the comparison
  // and the text have a real number.
  const balance = Number(statistics?.balance) || 0;

  return (
    <View style={styles.summary}>
      <Text variant="body-md" color="text-sec">
        {t(programmeTexts(programme).headline)}
      </Text>
      <HStack style={styles.spread}>
        <RewardValue value={statistics?.preAmount} variant="heading-xl" />
        <Button variant="primary" size="sm" onPress={() => navigation.navigate('EarningsHistory')}>
          {t('card_overview_Earnings_history')}
        </Button>
      </HStack>
      {programme === 'MILES' && balance > multiple && (
        <HStack style={[styles.spread, styles.miles]}>
          <Text variant="body-md" style={styles.shrinking}>
            {t('card_overview_Redemption_miles')}
            {balance}
          </Text>
          <Pressable
            hitSlop={12}
            onPress={() => navigation.navigate('RedemptionMiles')}
            style={styles.link}
          >
            <Text variant="subtitle-sm" color="text-link">
              {t('card_overview_Exchange')}
            </Text>
            <ChevronRightIcon width={16} color="text-link" />
          </Pressable>
        </HStack>
      )}
    </View>
  );
}

type DetailsProps = { programme: string; summary: CategorySpendSummary; hasOwnList: boolean };

/**
 * Chooses how the spending is shown. The pie chart needs the statistics as well as the summary, so
 * MORVEX_CASHBACK falls back to the plain category panel while they are missing. The text about
 * the cap is passed on in the upgraded tier alone, and the hint about what an upgrade offers
 * appears in the general tier alone.
 */
function Details({ programme, summary, hasOwnList }: DetailsProps) {
  const { t } = useLocalization();
  const { statistics, symbol: currency } = useCardRewards();
  // A consumeType that is neither UPGRADE nor GENERAL gets the general headings but no upgrade
  // hint, because the hint tests for GENERAL itself.
  const isUpgraded = summary.consumeType === 'UPGRADE';
  const [tier, range] = tierTexts(programme, isUpgraded);
  // One category or none keeps its natural height even on a high screen, since stretching the
  // panel would just add blank space. With five categories on a high screen it fills the rest.
  const fills = hasOwnList && summary.categoryList.length > 1;

  return (
    <>
      <HStack style={styles.spread}>
        <Text variant="heading-xs" style={styles.shrinking}>
          {t(tier)}
        </Text>
        <Text variant="body-sm" color="text-sec">
          {t(range, { currency })}
        </Text>
      </HStack>
      {programme === 'MORVEX_CASHBACK' && statistics ? (
        <RewardPieChart data={summary} equityStatistics={statistics} fills={fills} />
      ) : (
        <CategoryPanel
          categories={summary.categoryList}
          fills={fills}
          capText={isUpgraded ? t(programmeTexts(programme).cap, { currency }) : undefined}
        />
      )}
      {summary.consumeType === 'GENERAL' && (
        <Text variant="body-md" textAlign="center">
          {t('card_overview_Upgrade_interest_tip', {
            type: (
              <Text key="type" variant="heading-xxs" color="#FFB200">
                {t(upgradeText(programme, summary.cashRebate), {
                  currency,
                  cashRebate: summary.cashRebate ?? '',
                })}
              </Text>
            ),
          })}
        </Text>
      )}
    </>
  );
}

/**
 * Offers what can be done for the programme: MILES and INVESTMENT can amend the account details,
 * CARBON leads to its footprint, and each of these also gets the button for changing the
 * programme. CASHBACK has that last button alone.
 */
function Buttons({ programme, navigation }: Omit<OverviewProps, 'card'>) {
  const { t } = useLocalization();
  const [isAmending, setAmending] = useState(false);
  const isPaidOutside = programme === 'MILES' || programme === 'INVESTMENT';
  // Stays below the hooks, because React needs the same hooks to run in the same order on every
  // render, even if the programme changes while the page is open.
  if (programme === 'MORVEX_CASHBACK') return null;

  // The constant assertion keeps 'secondary' and 'lg' as literal types; as plain strings they
  // would not fit the button's props when spread.
  const button = { variant: 'secondary', size: 'lg', style: styles.button } as const;
  return (
    <HStack style={styles.buttons}>
      {isPaidOutside && (
        <Button {...button} onPress={() => setAmending(true)}>
          {t('card_overview_Modify_information', { name: partnerOf(programme) })}
        </Button>
      )}
      {programme === 'CARBON' && (
        <Button {...button} onPress={() => navigation.navigate('CarbonOverview')}>
          {t('card_overview_Carbon_footprint')}
        </Button>
      )}
      <Button {...button} onPress={() => navigation.navigate('ChangeBenefits')}>
        {t('card_overview_Change_of_interest')}
      </Button>
      <IFastDialog isAmendModel={isAmending} closeDialog={() => setAmending(false)} />
    </HStack>
  );
}

/**
 * Where cardSurface is spread it comes first, so the keys written after it win over its own.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  summary: { ...cardSurface, gap: 8, margin: 16, marginTop: 8, padding: 16 },
  spread: { alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  shrinking: { flexShrink: 1 },
  miles: {
    marginTop: 4,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: colors.background.highlight,
  },
  link: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  details: { gap: 12, paddingHorizontal: 16 },
  filling: { flex: 1 },
  placeholder: { height: 80 },
  buttons: { gap: 12, padding: 16 },
  button: { flex: 1, paddingHorizontal: 8 },
});
