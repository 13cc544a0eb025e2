import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { Button, type ButtonProps } from '@/kit/buttons/Button';
import { kPagepad } from '@/kit/layout/layoutConstants';
import { ScrollView } from '@/kit/layout/ScrollView';
import { ResultBlock, type ResultBlockProps } from './ResultBlock';
import { ResultBanner } from './resultBanner';

export interface ResultPageProps extends ResultBlockProps {
  /** The key of a banner set in the configuration; an empty value shows none. */
  banner?: string | null;
  btnText?: string;
  btnFun?: () => void;
  btnTextSub?: string;
  btnFunSub?: () => void;
}

/** A whole screen for the outcome of an operation. Its properties may come from a link. */
export function ResultPage({
  banner = 'receiveResultOkBannerData',
  btnText,
  btnFun,
  btnTextSub,
  btnFunSub,
  ...block
}: ResultPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const secondary = actionButton('secondary', btnTextSub, btnFunSub);
  const primary = actionButton('primary', btnText, btnFun);

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + 84 }]}>
        <ResultBlock {...block} />
        {banner ? (
          <View style={styles.banner}>
            <ResultBanner type={banner} />
          </View>
        ) : null}
      </ScrollView>
      {secondary || primary ? (
        <View style={[styles.bar, { paddingBottom: bottom + 16 }]}>
          {secondary}
          {primary}
        </View>
      ) : null}
    </View>
  );
}

/** A label alone makes no button, and neither does an action that a link could only name. */
function actionButton(
  variant: ButtonProps['variant'],
  label: string | undefined,
  action: (() => void) | undefined,
) {
  if (!label || typeof action !== 'function') return null;
  return (
    <Button variant={variant} size="lg" onPress={() => action()} style={styles.button}>
      {label}
    </Button>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.white },
  content: { alignItems: 'center', paddingBottom: 16 },
  banner: { alignSelf: 'stretch', marginTop: 20, paddingHorizontal: kPagepad },
  bar: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: kPagepad,
    paddingTop: 16,
    backgroundColor: colors.background.white,
  },
  button: { flex: 1 },
});
