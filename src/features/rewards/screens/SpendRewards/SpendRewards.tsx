/*
 * Shows a co-brand card's rewards on two tabs, cashback and benefits, below a header that links to
 * the rules. The statistics come from the store through `useCardRewards`, and the tabs are
 * rendered only once these are there. The tabs then load spending and vouchers and hand the
 * results down to the pages. The segment type goes into both requests and also decides the second
 * tab's label and the address of the rules.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { RewardStatistics } from '@/engine/store/records/rewardRecords';
import { useLoad, useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Pressable, Text } from '@/kit';
import { TabbedPages } from '@/kit/display/TabbedPages';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { trackCardManagement } from '@/tracking/trackCardManagement';
import { fetchBenefitVouchers, fetchCategorySpend } from '../../api';
import { CobrandHeader } from '../../components/CobrandHeader';
import { OfRewardedCard } from '../../components/OfRewardedCard';
import { useCardRewards } from '../../useCardRewards';
import { BenefitsTab } from './BenefitsTab';
import { CashbackTab } from './CashbackTab';
import { rulesAddress, segmentProfile } from './segment';

/**
 * Position of the benefits page in the `pages` array of `Tabs`. `open` compares indexes with it,
 * so reordering the pages means changing it too.
 */
const BENEFITS = 1;

type SpendRewardsProps = RouteScreenProps<'SpendRewards'>;

/** The rewards of the co-brand card: its cashback, and what its partners offer. */
export function SpendRewards({ navigation }: SpendRewardsProps) {
  const { t } = useLocalization();
  const { statistics } = useCardRewards();
  return (
    <View style={styles.page}>
      <CobrandHeader
        title={t('spend_rewards_title')}
        onBack={() => navigation.goBack()}
        right={<RulesLink navigation={navigation} />}
      />
      <OfRewardedCard>
        {(card) =>
          statistics && <Tabs card={card} statistics={statistics} navigation={navigation} />
        }
      </OfRewardedCard>
    </View>
  );
}

function RulesLink({ navigation }: Pick<SpendRewardsProps, 'navigation'>) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { statistics } = useCardRewards();
  const page = useAppConfig((config) => config.benefitsRules);
  // Without statistics the profile is 'driver', since only 'PASSENGER' gives 'passenger'. An empty
  // configured page gives no address, and a press on the link then does nothing.
  const url = rulesAddress(page, language, segmentProfile(statistics?.segmentType));
  return (
    <Pressable
      hitSlop={12}
      onPress={() => {
        const title = t('spend_rewards_rules_page_title');
        if (url) navigation.navigate('WebviewPage', { url, title });
      }}
    >
      <Text variant="subtitle-sm" color="text-link">
        {t('spend_rewards_rules')}
      </Text>
    </Pressable>
  );
}

type TabsProps = Pick<SpendRewardsProps, 'navigation'> & {
  card: CreditCardRecord;
  statistics: RewardStatistics;
};

function Tabs({ card, statistics, navigation }: TabsProps) {
  const { t } = useLocalization();
  const { segmentType } = statistics;
  const [activeIndex, setActiveIndex] = useState(0);
  // Both loads belong to this component rather than to the pages, so neither waits for its tab to
  // be opened.
  const spending = useLoad((post) => fetchCategorySpend(post, card, { segmentType }));
  const vouchers = useLoad((post) => fetchBenefitVouchers(post, segmentType));

  // A ref, because only the handler reads the flag and setting it needs no new render. It lasts as
  // long as this component stays mounted.
  const hasReportedView = useRef(false);
  const report = (event: Parameters<typeof trackCardManagement>[0]) =>
    trackCardManagement(event, {
      card_name: card.cardProductName,
      segment_type: segmentType,
    });

  // Opening cashback reports nothing. Tapping benefits, cashback and benefits again gives click,
  // view, click; a first opening by swipe gives the view alone.
  const open = (index: number, way: 'tap' | 'swipe') => {
    setActiveIndex(index);
    if (index !== BENEFITS) return;
    if (way === 'tap') report('benefitsEntryClick');
    if (!hasReportedView.current) report('benefitsEntryView');
    hasReportedView.current = true;
  };

  const isPassenger = segmentProfile(segmentType) === 'passenger';
  return (
    <TabbedPages
      activeIndex={activeIndex}
      onChange={open}
      pages={[
        {
          label: t('spend_rewards_tab_cashback'),
          page: (
            <CashbackTab
              spending={spending}
              statistics={statistics}
              onOpenHistory={() => navigation.navigate('EarningsHistory')}
            />
          ),
        },
        {
          label: t(isPassenger ? 'spend_rewards_tab_passenger' : 'spend_rewards_tab_driver'),
          page: <BenefitsTab vouchers={vouchers} />,
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
