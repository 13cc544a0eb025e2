import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { Text, VStack } from '@/kit';

/** Stands out in the text where the days are named. */
const DAY_COLOR = '#ff8e3f';

/** How a payment in tokens goes wrong. */
export function ReminderTexts() {
  const { t } = useLocalization();
  const day = (
    <Text key="day" variant="body-md" color={DAY_COLOR}>
      {t('repayment_aaa_IR_content2_in')}
    </Text>
  );
  return (
    <VStack style={styles.texts}>
      <Text variant="body-md" color="text-sec">
        {t('repayment_aaa_IR_content1')}
      </Text>
      <Text variant="body-md" color="text-sec">
        {t('repayment_aaa_IR_content2', { day })}
      </Text>
    </VStack>
  );
}

const styles = StyleSheet.create({
  texts: { gap: 8 },
});
