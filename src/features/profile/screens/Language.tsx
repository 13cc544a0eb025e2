/*
 * Offers the languages as rows, marks the current one and passes a tapped one to `changeLanguage`.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import type { Language as LanguageCode } from '@/engine/store/slices/localizationSlice';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { SelIcon, View } from '@/kit';
import { RowCard } from '@/kit/display/RowCard';
import { SettingsPage } from '@/kit/layout/SettingsPage';

/**
 * Each code also forms a text key, `en` giving `language_en`, so a new one needs its text as well.
 */
const languages: readonly LanguageCode[] = ['en', 'zh'];

/** A choice takes effect at once: the whole application starts anew in that language. */
export function Language() {
  const { t, changeLanguage } = useLocalization();
  // The mark follows this value and no state of its own, so it can't differ from the language in
  // use.
  const current = useMessageLanguage();
  return (
    <SettingsPage>
      <RowCard
        rows={languages.map((language) => ({
          label: t(`language_${language}`),
          value: language === current ? <SelIcon /> : <View style={styles.empty} />,
          trailing: 'none',
          isChosen: language === current,
          onPress: () => changeLanguage(language),
        }))}
      />
    </SettingsPage>
  );
}

/**
 * A 16 by 16 box with radius 8 is a ring, which stands where the chosen row has its icon.
 */
const styles = StyleSheet.create({
  empty: {
    width: 16,
    height: 16,
    marginRight: 1,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.text.sec,
  },
});
