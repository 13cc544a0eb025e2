/*
 * Lays out the referral programme as a scrolling page of cards over a fixed gradient and picture.
 * The texts come from the translations, the heading is a picture chosen by language, and the
 * reward amount is read from the store. RuleCard and RewardsCard both build on Rule, which sets a
 * heading above its content. Nothing is loaded here, so the amount shows up whenever the store has
 * it.
 */
import { type ReactNode, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import {
  Box,
  HeaderBackButton,
  Image,
  LinearGradient,
  ScrollView,
  Text,
  View,
  VStack,
} from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { CircleRuleModel } from '../components/CircleRuleModel';

/**
 * Metro resolves these paths while bundling, so each has to be a literal string.
 */
const background = require('../../../../assets/referral/bgInvite.png');
const badge = require('../../../../assets/referral/goldImg3.png');

/**
 * The headings are pictures with the words drawn in, so each language brings its own file and
 * height. The keys have to cover what useMessageLanguage returns, since the result is used as an
 * index without a fallback.
 */
const titles = {
  en: { source: require('../../../../assets/referral/markRule_line_en.png'), height: 38 },
  zh: { source: require('../../../../assets/referral/markRule_line_zh.png'), height: 20 },
};

/** What a customer earns by referring others, how it works and who may take part. */
export function MarktingRuleView({ navigation }: RouteScreenProps<'MarktingRuleView'>) {
  const { t } = useLocalization();
  const title = titles[useMessageLanguage()];

  // A layout effect sets the header before the screen is painted, so the default header doesn't
  // flash up first.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerStyle: { backgroundColor: colors.background.white },
      headerLeft: () => <HeaderBackButton />,
    });
  }, [navigation]);

  // The background picture comes before the scroll view, so it lies behind the cards and stays
  // still while they move. The badge shares a View with the rewards card, which makes its offsets
  // count from that card. Only the fifth step has a link, with its text split around it.
  return (
    <LinearGradient
      colors={['#D6E4FF', colors.background.default, '#FFF0E5']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.page}
    >
      <Image source={background} alt="" resizeMode="cover" style={styles.background} />
      <ScrollView
        safeAreaBottom
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <Image
          source={title.source}
          alt={t('marktingRuleTitle')}
          style={[styles.title, { height: title.height }]}
        />
        <View>
          <RewardsCard />
          <Image source={badge} alt="" style={styles.badge} />
        </View>
        <RuleCard heading={t('marketingRule_step_t')}>
          <VStack style={styles.steps}>
            <CircleRuleModel value="1" text={t('marketingRule_step_1')} />
            <CircleRuleModel value="2" text={t('marketingRule_step_2')} />
            <CircleRuleModel value="3" text={t('marketingRule_step_3')} />
            <CircleRuleModel value="4" text={t('marketingRule_step_4')} />
            <CircleRuleModel
              value="5"
              text2={t('marketingRule_step_5txt')}
              link={t('marketingRule_step_link')}
              text={t('marketingRule_step_5')}
            />
          </VStack>
        </RuleCard>
        <RuleCard heading={t('marketingRule_bt_title')}>
          <Text variant="body-md">{t('marketingRule_bt_cnt')}</Text>
        </RuleCard>
        <Text variant="body-sm" color="text-sec">
          {t('shareInvite_Alert_desc')}
        </Text>
      </ScrollView>
    </LinearGradient>
  );
}

function RewardsCard() {
  const { t } = useLocalization();
  // Stays undefined while any part of the path is missing, and the first rule is then left out.
  // The test below is against undefined and not for truth, so an amount of 0 would still be shown.
  const rewardAmount = useAppSelector(({ mgm }) => mgm.mgmData?.currentLevel?.rewardAmount);
  return (
    <Box card style={styles.card}>
      {/* Before the amount is known there is nothing to promise. */}
      {rewardAmount !== undefined && (
        <Rule heading={t('marketingRule_cnt_t')}>
          <Text variant="body-md">
            {t('marketingRule_cnt_c', { rewardAmount: String(rewardAmount) })}
          </Text>
        </Rule>
      )}
      <Rule heading={t('marketingRule_cnt2_t')}>
        <Text variant="body-md">{t('marketingRule_cnt2_c')}</Text>
      </Rule>
    </Box>
  );
}

type RuleProps = { heading: string; children: ReactNode };

function RuleCard(props: RuleProps) {
  return (
    <Box card style={styles.card}>
      <Rule {...props} />
    </Box>
  );
}

/**
 * Kept apart from its card because RewardsCard puts two of these into one.
 */
function Rule({ heading, children }: RuleProps) {
  return (
    <VStack style={styles.rule}>
      <Text variant="heading-xs">{heading}</Text>
      {children}
    </VStack>
  );
}

/**
 * The ratio keeps the background in proportion: a screen 375 wide gives a height of 420, and 390
 * wide gives about 437. The title stops growing at 345 and is centred beyond that. The badge is 21
 * high and starts 10 above its card, so 11 of it overlaps the card.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { position: 'absolute', top: 0, width: '100%', aspectRatio: 375 / 420 },
  content: { gap: 16, padding: 16 },
  title: { width: '100%', maxWidth: 345, alignSelf: 'center', marginVertical: 8 },
  badge: { position: 'absolute', top: -10, right: 12, width: 35, height: 21 },
  card: { gap: 16, paddingVertical: 16 },
  rule: { gap: 8 },
  steps: {
    gap: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: radius.s,
    borderColor: colors.borderDivider.strong,
  },
});
