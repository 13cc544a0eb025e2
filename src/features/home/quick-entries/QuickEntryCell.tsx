/*
 * Draws one shortcut as an icon over a caption of at most two lines, in the colour that suits the
 * ground. It handles no taps itself.
 */
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Image, Text } from '@/kit';
import type { QuickEntry } from './QuickEntry';
import { CELL_HEIGHT } from './quickEntryLayout';

/** "dark" is the ground of the premium theme. */
export type Tone = 'light' | 'dark';

type QuickEntryCellProps = { item: QuickEntry; tone: Tone; width: number };

/** The look of a shortcut, also where a guide draws it again. */
export function QuickEntryCell({ item, tone, width }: QuickEntryCellProps) {
  return (
    <View style={[styles.cell, { width }]}>
      <Image source={{ uri: item.imageUrl }} placeholderContent={null} style={styles.icon} />
      <Text
        variant="caption-md-400"
        color={tone === 'dark' ? 'text-on-primary' : 'text-default'}
        textAlign="center"
        numberOfLines={2}
        style={styles.caption}
      >
        {useCaption(item)}
      </Text>
    </View>
  );
}

/**
 * This is a hook and has to run in each render. Languages other than English get `zhTitle`.
 */
function useCaption({ appPath, title, zhTitle }: QuickEntry): string {
  const { t } = useLocalization();
  const lang = useMessageLanguage();
  if (appPath === 'QuickPass') return t('quick_pass_google_pay');
  return lang === 'en' ? title : zhTitle;
}

/**
 * The icon's 46, the margin of 8 and the caption's 32 add up to the 86 of `CELL_HEIGHT`, so a
 * change to one needs a change to the others.
 */
const styles = StyleSheet.create({
  cell: { height: CELL_HEIGHT, alignItems: 'center' },
  icon: { width: 46, height: 46 },
  caption: { height: 32, marginTop: 8, textAlignVertical: 'top' },
});
