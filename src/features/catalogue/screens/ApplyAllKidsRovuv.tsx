/*
 * Offers three ways to prove one's identity and leads on from the one chosen. On mount it notes
 * how the application began and stores the parameters that go along with later requests; a choice
 * then stores the application type and either starts the flow at once or goes to the card still to
 * be chosen. The screen shares its state with the rest of the journey through `cardApply` in the
 * store, so the effects and dispatches here depend on their order.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { isRecord } from '@/engine/utilities/isRecord';
import {
  useHeaderBack,
  useLoadingToast,
  useLocalization,
  useRequestToast,
  useSubmit,
} from '@/hooks';
import { Box, Button, Container, HStack, Text, VStack } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { APPLY_METHOD_BY_TYPE, appliedCardNames } from '@/tracking/applicationParams';
import { trackAppSignup } from '@/tracking/trackAppSignup';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { PassportPicture, SignOnLogo, SignOnPicture } from '../components/methodPictures';
import { clearDataFun } from '../journey/clearData';
import { startFlow } from '../journey/methodDispatch';

export type MethodChoiceParams = {
  /** "ScanCodePage": the application begins with a scanned code. */
  fromPath?: string;
  /** Goes along with every request of the application. */
  passthrough?: Record<string, unknown>;
};

const { dispatch } = appStore;
const { setApplicationType, setIsScan, setPassthrough } = cardApplyProcessSlice.actions;

/**
 * Its keys also define `Method`: a type without an event here can't be passed to `choose`. Both
 * trackers receive the same event name.
 */
const clickEvents = {
  [APPLICATION_TYPE.MYINFO]: 'applicationMethodClickSingpass',
  [APPLICATION_TYPE.JUMIO]: 'applicationMethodClickJumio',
  [APPLICATION_TYPE.MANUAL]: 'applicationMethodClickManual',
} as const;

type Method = keyof typeof clickEvents;

/**
 * A fixed text that matches the three buttons below; offering another method means changing both.
 */
const METHODS = { available_apply_methods: 'singpass,jumio,manual' };

/** Where a new applicant says how they want to prove who they are. */
export function ApplyAllKidsRovuv({ route, navigation }: RouteScreenProps<'ApplyAllKidsRovuv'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();
  const isFocused = useIsFocused();
  // Taken from the route and not from the store, where an earlier journey may have left its own
  // mark.
  const isFromScan = route.params?.fromPath === 'ScanCodePage';

  // Stands before the effect that begins the journey: what was so before it counts when it is left.
  // biome-ignore lint/correctness/useExhaustiveDependencies: every change of focus ends what was begun.
  useEffect(() => {
    // Read when the effect runs, not when it is cleaned up. On the first mount that is the value
    // before `begin` overwrites it; later each change of focus first clears with the value noted
    // last and then notes the present one.
    const { isScan } = appStore.getState().cardApply;
    return () => clearDataFun(isScan, { source: 'AllKidsRovuv-unmount' });
  }, [isFocused]);

  // An effect event may read the route and the store without becoming a dependency, so the page
  // view is sent at mount and not again when parameters change.
  const begin = useEffectEvent(() => {
    const passthrough = route.params?.passthrough;
    // Written in both cases, so a visit that doesn't come from a scan also resets the mark to
    // false.
    dispatch(setIsScan(isFromScan));
    // A link can't give one.
    if (isRecord(passthrough)) dispatch(setPassthrough(passthrough));
    trackAppSignup('applicationMethodPageView', { ...METHODS, card_name: appliedCardNames() });
    trackCardApplication('applicationMethodPageView', METHODS);
  });
  // Unlike the effect above, this one ends with the screen and not with its focus. The product
  // list opened on top of it thus still finds `passthrough` in the store when it builds its query.
  useEffect(() => {
    begin();
    return () => {
      dispatch(setPassthrough(undefined));
    };
  }, []);

  useHeaderBack(() => {
    // Read at the moment of the tap. With `isECM` set, back leads home instead of to the screen
    // before; `pop` returns to the tabs already in the stack rather than adding them again.
    if (appStore.getState().cardApply.isECM) {
      navigation.navigate('TabBar', { screen: 'Home' }, { pop: true });
    } else {
      navigation.goBack();
    }
  });

  const { submit: choose } = useSubmit(async (type: Method) => {
    // Comes before any navigation: the product list puts this type into its query and its tracking
    // as soon as it loads.
    dispatch(setApplicationType(type));
    trackChoice(type);
    const { isECM, scanCodeData } = appStore.getState().cardApply;
    // With `isECM` set, the flow starts without a stop at the list. Otherwise a card has to be
    // found first: the one the scanned code names, if it gives both the detail route and an
    // address, or else one from the list.
    if (isECM) {
      await startFlow(type, { post, showLoading, openFlow: (name) => navigation.navigate(name) });
    } else if (
      isFromScan &&
      scanCodeData?.appRoute === 'ApplyCardDetail' &&
      scanCodeData.actionUrl
    ) {
      // Scanned data alone isn't enough to get here: `isFromScan` keeps a code left in the store
      // from steering an application that began elsewhere.
      navigation.navigate('ApplyCardDetail', { url: scanCodeData.actionUrl });
    } else {
      navigation.navigate('ApplyCard');
    }
  });

  return (
    <Container scroll contentContainerStyle={styles.content}>
      <Box card style={styles.card}>
        <HStack style={styles.titles}>
          <Text variant="heading-xs" style={styles.fill}>
            {t('card_singpass_app_title')}
          </Text>
          <SignOnLogo />
        </HStack>
        <HStack style={styles.reasons}>
          <SignOnPicture />
          <VStack style={[styles.fill, styles.lines]}>
            <Text variant="body-md">{t('card_singpass_disc1')}</Text>
            <Text variant="body-md">{t('card_singpass_disc2')}</Text>
          </VStack>
        </HStack>
        <Button variant="primary" size="lg" onPress={() => choose(APPLICATION_TYPE.MYINFO)}>
          {t('card_singpass_login')}
        </Button>
      </Box>
      <Box card style={styles.card}>
        <Text variant="heading-xs">{t('card_jumio_app_title')}</Text>
        <HStack style={styles.reasons}>
          <PassportPicture />
          <VStack style={[styles.fill, styles.lines]}>
            <Text variant="body-md">{t('card_jumio_disc1')}</Text>
            <Text variant="body-md">{t('card_jumio_disc2')}</Text>
            <Text variant="body-md">{t('card_jumio_disc3')}</Text>
          </VStack>
        </HStack>
        <Button variant="primary" size="lg" onPress={() => choose(APPLICATION_TYPE.JUMIO)}>
          {t('apply__apply_now')}
        </Button>
      </Box>
      <View style={styles.otherWay}>
        <Text variant="body-md" color="text-sec" textAlign="center">
          {t('no_port_with_you')}
        </Text>
        <Button variant="text" onPress={() => choose(APPLICATION_TYPE.MANUAL)}>
          {t('use_manual_application')}
        </Button>
      </View>
    </Container>
  );
}

/**
 * Takes the type as an argument, so it doesn't depend on the store having been updated.
 */
function trackChoice(type: Method): void {
  const apply_method = APPLY_METHOD_BY_TYPE[type];
  trackAppSignup(clickEvents[type], { apply_method, card_name: appliedCardNames() });
  trackCardApplication(clickEvents[type], { apply_method, source_page: 'application_method' });
}

/**
 * `fill` gives the texts the width that a picture or logo leaves free, so long translations wrap
 * beside it. `otherWay` grows into spare height and keeps the manual way at its lower end.
 */
const styles = StyleSheet.create({
  content: { gap: 16, paddingVertical: 16 },
  fill: { flex: 1 },
  card: { gap: 20 },
  titles: { alignItems: 'center', gap: 12 },
  reasons: { alignItems: 'center', gap: 16 },
  lines: { gap: 8 },
  otherWay: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 8, padding: 16 },
});
