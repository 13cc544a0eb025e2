/*
 * Shows one kind of transaction with a lock icon, a switch and, if there is one, the day on which
 * it ends. The row keeps no state: the switch follows the flag it is given, and a press is merely
 * reported, so it moves when the parent passes a new flag.
 */
import { StyleSheet } from 'react-native';
import { JieSuoIcon, SuoDingIcon } from '@/design/icons/applicationIcons';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Divider, HStack, Switch, Text, VStack } from '@/kit';
import { OFF, ON } from './channels';

/**
 * 2027-04-01 becomes "1 April 2027" in English and "2027年4月1日" in Chinese.
 */
const dayFormats = { en: 'D MMMM YYYY', zh: 'YYYY年M月D日' };

/**
 * The type parameter lets onToggle receive the same narrow id type that the caller passed in.
 */
type ChannelControlRowProps<Id extends string> = {
  id: Id;
  label: string;
  /** The heading above, by which a reader tells the same kind at home and abroad apart. */
  place: string;
  /**
   * A flag that is absent counts as off.
   */
  flag?: number;
  /** The day on which it goes off by itself. */
  endDate?: string;
  isDisabled: boolean;
  onToggle: (next: boolean, id: Id) => void;
};

/** A kind of transaction that can be switched on and off. */
export function ChannelControlRow<Id extends string>({
  id,
  label,
  place,
  flag = OFF,
  endDate,
  isDisabled,
  onToggle,
}: ChannelControlRowProps<Id>) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  return (
    <VStack style={styles.row}>
      <HStack style={styles.line}>
        <Text variant="body-md" style={styles.label}>
          {label}
        </Text>
        {flag === OFF ? <SuoDingIcon width={16} /> : <JieSuoIcon width={16} />}
        <Switch
          accessibilityLabel={`${label}, ${place}`}
          isChecked={flag === ON}
          isDisabled={isDisabled}
          onToggle={(next) => onToggle(next, id)}
        />
      </HStack>
      {endDate ? (
        <>
          <Divider />
          <Text variant="body-sm" color="text-sec" textAlign="right">
            {t('deadline_date1')}
            <Text variant="body-sm" fontWeight="700" color="text-warning">
              {writeDate(endDate, dayFormats[language], language)}
            </Text>
          </Text>
        </>
      ) : null}
    </VStack>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8, paddingVertical: 8 },
  line: { alignItems: 'center', gap: 12 },
  label: { flex: 1 },
});
