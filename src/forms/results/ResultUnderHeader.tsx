/*
 * Shows a `ResultBlock` in a scrolling container with a single button in the footer. It adds no
 * room for the top safe area itself.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { Container } from '@/kit/layout/Container';
import { FooterButton } from '@/kit/layout/FooterButton';
import { ResultBlock, type ResultBlockProps } from './ResultBlock';

/**
 * Label and action are both required, since the button is always drawn; `ResultPage` leaves a
 * button out when either is missing.
 */
type ResultUnderHeaderProps = ResultBlockProps & { btnText: string; btnFun: () => void };

/** A `ResultPage` for screens that keep the navigation's bar, with one way on. */
export function ResultUnderHeader({ btnText, btnFun, ...block }: ResultUnderHeaderProps) {
  return (
    <View style={styles.page}>
      <Container
        scroll
        gutter={false}
        contentContainerStyle={styles.content}
        footer={<FooterButton onPress={btnFun}>{btnText}</FooterButton>}
      >
        <ResultBlock {...block} />
      </Container>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.white },
  content: { paddingTop: 24 },
});
