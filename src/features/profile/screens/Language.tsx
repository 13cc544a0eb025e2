import { StyleSheet } from 'react-native';
import { semanticColors } from '@/design/colors';
import type { Language as LanguageCode } from '@/engine/store/slices/localizationSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { SelIcon, View } from '@/kit';
import { RowCard } from '../components/RowCard';
import { SettingsPage } from '../components/SettingsPage';

const languages: readonly LanguageCode[] = ['en', 'zh'];

/** A choice takes effect at once: the whole application starts anew in that language. */
export function Language() {
  const { t, changeLanguage } = useLocalization();
  const current = useAppSelector(({ localization }) => localization.lang);
  return (
    <SettingsPage>
      <RowCard
        rows={languages.map((language) => ({
          label: t(`language_${language}`),
          value: language === current ? <SelIcon /> : <View style={styles.empty} />,
          trailing: 'none',
          onPress: () => changeLanguage(language),
        }))}
      />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  empty: {
    width: 16,
    height: 16,
    marginRight: 1,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: semanticColors['text-sec'],
  },
});
