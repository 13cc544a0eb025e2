import { Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import { NavBar } from '@/kit/layout/NavBar';
import { recordError } from '@/tracking/reportFun';

type DrawingBoundaryProps = {
  /** What is drawn inside, for the log. */
  name: string;
  /** Offered on the failure page, where nothing else leads back. */
  onBack?: () => void;
  children: ReactNode;
};

/**
 * Shows the failure page in place of what can't be drawn, so that no page is ever left empty.
 * Another try starts it anew.
 */
export class DrawingBoundary extends Component<DrawingBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  override componentDidCatch(failure: unknown, { componentStack }: ErrorInfo): void {
    console.error('[drawing] failed', this.props.name, failure, componentStack);
    recordError('DrawingError', failure instanceof Error ? failure : String(failure));
  }

  override render(): ReactNode {
    const { children, onBack } = this.props;
    if (!this.state.hasFailed) return children;
    return (
      <View style={styles.page}>
        {onBack && <NavBar onBack={onBack} />}
        <LoadFailedPage onRetry={() => this.setState({ hasFailed: false })} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.default },
});
