/*
 * Draws the tab from what useReceiving reports and holds no state of its own. The stage picks the
 * page: the terms form, a white panel with a skeleton or a retry, or the receiver box above the
 * channel panel. A new receiver and a new position both go back through the same receive function,
 * so the box, the panel and the default currency change together.
 */
import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { routeHome } from '@/engine/navigation/navigationRef';
import type { Currency } from '@/engine/store/records/currency';
import { TessaryAgreeComponent } from '@/forms/agreements/TessaryAgreeComponent';
import { useLocalization } from '@/hooks';
import { kPagepad, Text, VStack } from '@/kit';
import { LoadingSkeleton } from '@/kit/display/EmptyStatus';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import { CloseBar } from '@/kit/layout/CloseBar';
import { useReceiving } from '../../useReceiving';
import { ChannelPanel } from './ChannelPanel';
import { ReceiverBox } from './ReceiverBox';

/** Where money arrives, and every way to have it sent there. */
export function ReceiveTab() {
  const tab = useReceiving();
  const { stage, receiving, receive } = tab;

  // This comes first because a receiver may still be held when the terms of another account are
  // asked for. The branches below would go on showing that earlier receiver.
  if (stage.kind === 'agreement') {
    return <AccountTerms currency={stage.currency} onConfirm={tab.beginWith} />;
  }
  // The last receiver is kept while the stage is 'away', so a return to the tab shows it with the
  // channel panel closed. The skeleton appears only while no receiver has been found yet, and a
  // failure takes precedence over one that is still held.
  if (!receiving || stage.kind === 'failed') {
    return (
      <Page>
        <View style={styles.panel}>
          {stage.kind === 'failed' ? (
            <LoadFailedPage onRetry={tab.retry} />
          ) : (
            <LoadingSkeleton lines={8} />
          )}
        </View>
      </Page>
    );
  }
  // A new position is merged into a copy of the current state, so the receiver stays as it was. A
  // position on its own would not do, because receive replaces the whole state.
  return (
    <Page>
      <ReceiverBox receiving={receiving} onReceive={receive} onAskForTerms={tab.askForTerms} />
      <View style={styles.panel}>
        <ChannelPanel
          receiving={receiving}
          isOpen={stage.kind === 'receiving'}
          isLoading={tab.isLoading}
          onPosition={(position) => receive({ ...receiving, position })}
        />
      </View>
    </Page>
  );
}

const ABOVE_TABS = 16;

function Page({ children }: { children: ReactNode }) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  // The hook throws outside a bottom tab navigator, so this page can only be drawn inside one.
  // With a bar 50 high the padding comes to 66.
  const paddingBottom = useBottomTabBarHeight() + ABOVE_TABS;
  return (
    <View style={[styles.page, { paddingTop: top + 12, paddingBottom }]}>
      <VStack style={styles.header}>
        <Text variant="heading-sm" color="text-on-primary">
          {t('routeName_receive').toUpperCase()}
        </Text>
        <Text variant="body-sm" color="text-on-primary">
          {t('receive_tips')}
        </Text>
      </VStack>
      {children}
    </View>
  );
}

type AccountTermsProps = { currency?: Currency; onConfirm: (currency: Currency) => void };

/**
 * Closing goes home and leaves the stage alone. The leave handler in useReceiving then resets it,
 * because this tab is no longer the chosen one.
 */
function AccountTerms({ currency, onConfirm }: AccountTermsProps) {
  const { t } = useLocalization();
  const paddingBottom = useBottomTabBarHeight();
  return (
    <View style={[styles.terms, { paddingBottom }]}>
      <View style={styles.bar}>
        <CloseBar title={t('routeName_tessary')} onClose={routeHome} />
      </View>
      <TessaryAgreeComponent currency={currency} onConfirm={onConfirm} />
    </View>
  );
}

/**
 * The panel takes the height left under its siblings, and its hidden overflow clips the children
 * to the rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 12, paddingHorizontal: kPagepad, backgroundColor: colors.brand.blue },
  header: { gap: 4 },
  panel: {
    flex: 1,
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: colors.background.white,
  },
  terms: { flex: 1, backgroundColor: colors.background.default },
  bar: { backgroundColor: colors.brand.blue },
});
