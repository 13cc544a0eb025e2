/*
 * Draws one programme as a radio option that opens to show the partner account where one is
 * needed. Whether it is selected, in effect or pending are three separate facts, so one option can
 * carry a badge while another is marked as chosen. Pressing it just calls onSelect; the new
 * selection then comes back through the props, and showsAccount decides from it whether the fields
 * are mounted. The values stay in the form behind control, not in this component.
 */
import type { Control } from 'react-hook-form';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { CheckboxMarker, HStack, Text } from '@/kit';
import { RewardIcon } from '../../components/RewardIcon';
import { partnerOf } from '../../partnerOf';
import { useCardRewards } from '../../useCardRewards';
import { BenefitFormFields } from './BenefitFormFields';
import type { BenefitValues } from './benefitForm';
import { benefitLooks } from './benefitLooks';
import { type Benefit, type ChangeSituation, mediumDate, showsAccount } from './changeSituation';
import { InvestmentTerms } from './InvestmentTerms';

/**
 * In milliseconds, and shared by the moving of the options and the fading in of the account, so
 * that both end together.
 */
const MOVE_MS = 250;
/**
 * Runs when the account is mounted, so it plays again each time the fields come back after being
 * hidden.
 */
const fadeIn = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: MOVE_MS,
};

type BenefitOptionProps = {
  benefit: Benefit;
  situation: ChangeSituation;
  /**
   * The choice made in the form, which may differ from the programme in effect; undefined leaves
   * every option unmarked.
   */
  selected: Benefit | undefined;
  isInEffect: boolean;
  control: Control<BenefitValues>;
  onSelect: () => void;
};

/** One of the programmes, with the account that it pays into. */
export function BenefitOption(props: BenefitOptionProps) {
  const { benefit, situation, selected, isInEffect, onSelect } = props;
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { symbol: currency } = useCardRewards();
  const { title, text, tint } = benefitLooks[benefit];
  const { pending, isModifiable } = situation;
  const isSelected = benefit === selected;

  // The layout transition lets options glide to their new place when an account above them opens
  // or closes. The account lies outside the Pressable, so touching an input does not count as
  // choosing the option. While changes are not allowed the head is disabled and its marker is left
  // out.
  return (
    <Animated.View
      layout={LinearTransition.duration(MOVE_MS)}
      style={[styles.option, { backgroundColor: tint }, isSelected && styles.selected]}
    >
      <Pressable
        accessibilityRole="radio"
        aria-checked={isSelected}
        accessibilityLabel={t(title)}
        disabled={!isModifiable}
        onPress={onSelect}
        style={styles.head}
      >
        <RewardIcon programme={benefit} size={32} />
        <View style={styles.texts}>
          <HStack style={styles.titles}>
            <Text variant="heading-xxs">{t(title)}</Text>
            {isInEffect && <Badge text={t('card_change_benefits_effect')} />}
            {pending?.loyaltyProjectId === benefit && (
              <Badge
                text={t('card_change_benefits_next_effect', {
                  date: mediumDate(pending.startDate, language),
                })}
              />
            )}
          </HStack>
          <Text color="text-sec">{t(text, { currency })}</Text>
        </View>
        {isModifiable && <CheckboxMarker selected={isSelected} sizePx={20} shape="circle" />}
      </Pressable>
      {showsAccount(situation, benefit, selected) && <Account {...props} />}
    </Animated.View>
  );
}

function Account({ benefit, situation, control }: BenefitOptionProps) {
  const { current, isModifiable } = situation;
  // The account of the programme in effect is for reading, even when changes are allowed. With
  // CASHBACK in effect and MILES chosen the miles fields can be edited; with MILES in effect they
  // cannot.
  const isDisabled = !isModifiable || current?.loyaltyProjectId === benefit;
  // Everything but INVESTMENT gets the miles fields, so showsAccount has to keep out programmes
  // that have no account. For those other programmes the additional content is false, which React
  // draws as nothing.
  return (
    <Animated.View style={fadeIn}>
      <BenefitFormFields
        type={benefit === 'INVESTMENT' ? 'investment' : 'miles'}
        control={control}
        brandName={partnerOf(benefit)}
        isDisabled={isDisabled}
        additionalContent={
          benefit === 'INVESTMENT' && <InvestmentTerms control={control} isDisabled={isDisabled} />
        }
      />
    </Animated.View>
  );
}

function Badge({ text }: { text: string }) {
  return (
    <Text variant="caption-sm-500" color="text-success" style={styles.badge}>
      {text}
    </Text>
  );
}

/**
 * The transparent border takes up its pixel from the start, so selecting an option changes a
 * colour and does not shift the content. The badge hides its overflow because iOS does not
 * otherwise clip a text's background to the rounded corners.
 */
const styles = StyleSheet.create({
  option: { padding: 12, borderWidth: 1, borderRadius: 8, borderColor: 'transparent' },
  selected: { borderColor: colors.borderDivider.primary },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  titles: { flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.background.white,
  },
});
