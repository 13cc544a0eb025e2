import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChevronLeftIcon, CloseBoxIcon } from '@/design/icons/genericIcons';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import { useLocalization } from '@/i18n/useLocalization';
import { HeaderButton } from '@/kit/layout/HeaderButton';
import { HStack } from '@/kit/layout/HStack';
import { onSystemBack } from '@/platform/systemBack';
import type { WebViewHandle } from '../WebView';
import { resolveBackAction, resolveCloseAction } from './headerActions';

/** Gives the screen of a web page two ways back: one through the page's history, one out of it. */
export function useWebViewHeader(view: RefObject<WebViewHandle | null>): void {
  const navigation = useNavigation();
  const isLoggedIn = useIsLoggedIn();
  const { t } = useLocalization();

  const perform = (action: ReturnType<typeof resolveBackAction>) => {
    if (action === 'webview') view.current?.goBack();
    if (action === 'goBack') navigation.goBack();
    if (action === 'home') navigation.navigate('TabBar', { screen: 'Home' }, { pop: true });
    if (action === 'login') navigation.reset({ index: 0, routes: [{ name: 'Login' }] });
  };
  const surroundings = () => ({ canGoBack: navigation.canGoBack(), isLoggedIn });
  const goBack = useEffectEvent(() => {
    const webviewCanGoBack = view.current?.canGoBack() ?? false;
    perform(resolveBackAction({ webviewCanGoBack, ...surroundings() }));
  });
  const close = useEffectEvent(() => perform(resolveCloseAction(surroundings())));

  useEffect(() => {
    navigation.setOptions({
      gestureEnabled: false,
      // Pages have titles of any length: in the middle, long ones would lie on the buttons.
      headerTitleAlign: 'left',
      headerLeft: () => (
        <HStack>
          <HeaderButton
            side="left"
            icon={<ChevronLeftIcon size="lg" color="text-default" />}
            accessibilityLabel={t('common_back')}
            onPress={() => goBack()}
          />
          <View style={styles.close}>
            <HeaderButton
              side="left"
              icon={<CloseBoxIcon size="lg" color="text-default" />}
              accessibilityLabel={t('common_close')}
              onPress={() => close()}
            />
          </View>
        </HStack>
      ),
    });
  }, [navigation, t]);

  useFocusEffect(() => onSystemBack(() => view.current?.goBack() ?? false));
}

const styles = StyleSheet.create({ close: { marginLeft: -12 } });
