/*
 * Stands at the end of a submitted application and may offer one more card with it. The
 * application is copied from the store at the start; requests and events use that copy, so what
 * happens above the page cannot alter them. The offers decide what is shown: plain words while
 * they load, the result page if there are none, else the choice. Adding a card saves it, submits a
 * JUMIO application again and moves to the result page. Leaving clears the application in the
 * store.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CheckIcon } from '@/design/icons/genericIcons';
import { dropScreens } from '@/engine/navigation/dropScreens';
import { appStore } from '@/engine/store/appStore';
import { APPLICATION_TYPE, type CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import { ResultPage } from '@/forms/results';
import {
  useLoad,
  useLocalization,
  useOutcome,
  useRequestToast,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import {
  Box,
  Button,
  CardFaceImage,
  Container,
  HStack,
  Radio,
  RadioGroup,
  Text,
  VStack,
} from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { APPLY_METHOD_BY_TYPE, appliedCardNames } from '@/tracking/applicationParams';
import { trackAppSignup } from '@/tracking/trackAppSignup';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { usePageView } from '@/tracking/usePageView';
import {
  checkedNumberOf,
  fetchAppliedCardNames,
  fetchSpareCards,
  type SpareCard,
  saveSpareCard,
  submitCheckedApplication,
} from '../api';
import { clearDataFun } from '../journey/clearData';
import { useCallbackLinks } from '../spare-card/useCallbackLinks';

type Navigation = RouteScreenProps<'DemotionCard'>['navigation'];

/** Follows a submitted application: offers a spare card with it, or says that it was submitted. */
export function DemotionCard({ navigation, route: { key } }: RouteScreenProps<'DemotionCard'>) {
  const success = useSuccess(navigation);
  // Another one may be begun above the page.
  const [application] = useState(() => appStore.getState().cardApply);
  // Asks by the cards of the copied application, not by what the store holds later.
  const offers = useLoad((post) => fetchSpareCards(post, application.appliedRovuvFlat));
  // Listens for links that end a sign-on for as long as the page is there.
  useCallbackLinks();
  usePageView(trackAppSignup, 'thankYouPageView', () => applicationParams(application));
  usePageView(trackCardApplication, 'resultPageView', () => ({
    ...applicationParams(application),
    result: 'success',
    application_id: numberOf(application),
  }));

  // The check for the application is done, and must not look due on the way back.
  useEffect(() => navigation.dispatch(dropScreens('ApplyIDVerification', key)), [navigation, key]);
  // The effect does nothing on mount; the clearing is its cleanup. It runs however the page ends,
  // also when the result page replaces it. `isScan` is read at that moment, not from the copy.
  useEffect(
    () => () => {
      clearDataFun(appStore.getState().cardApply.isScan, { source: 'DemotionCard-unmount' });
    },
    [],
  );

  // Must come before the next test, since `data` has no cards yet while loading and the result
  // page would flash up with its button.
  if (offers.isLoading) return <HandedIn {...success} />;
  // The application has been submitted, whatever became of the offer.
  if (!offers.data?.length) return <ResultPage {...success} />;
  return <SpareCardOffer application={application} offers={offers.data} navigation={navigation} />;
}

/**
 * The same object serves as props of `ResultPage` here and as params of the route of that name, so
 * both ways end with the same words.
 */
function useSuccess(navigation: Navigation) {
  const { t } = useLocalization();
  return {
    status: 'success',
    title: t('apply_guide_apply_success'),
    desc: t('apply_guide_apply_success_tip'),
    btnText: t('apply_guide_apply_success_btn'),
    btnFun: () => goHome(navigation),
  } as const;
}

/**
 * `pop` goes back to the tabs already in the stack instead of laying new ones on top, which also
 * unmounts this page and so clears the application.
 */
const goHome = (navigation: Navigation) =>
  navigation.navigate('TabBar', { screen: 'Home' }, { pop: true });

/** Stands until it is known whether an offer follows, in whose place a button would be tapped. */
function HandedIn({ title, desc }: Record<'title' | 'desc', string>) {
  return (
    <Container style={styles.words}>
      <Text variant="heading-sm" textAlign="center">
        {title}
      </Text>
      <Text color="text-sec" textAlign="center">
        {desc}
      </Text>
    </Container>
  );
}

/**
 * The number that requests and events go by. An application by form, MYINFO or MANUAL, has it in
 * `channelApplyNo`. For other types the identity check's number is used: with 'J1' from the check
 * it is 'J1', and where the check gave none, a `channelApplyNo` of 'A1' serves.
 */
function numberOf(application: CardApplyState): string {
  const { applicationType, channelApplyNo } = application;
  const { MYINFO, MANUAL } = APPLICATION_TYPE;
  const isByForm = applicationType === MYINFO || applicationType === MANUAL;
  return isByForm ? channelApplyNo : checkedNumberOf(application);
}

const applicationParams = (application: CardApplyState) => ({
  apply_method: APPLY_METHOD_BY_TYPE[application.applicationType],
  card_name: appliedCardNames(application),
});

/**
 * Keys and not texts, so that they are translated on each render. They are shown in this order.
 */
const ADVANTAGES: MessageKey[] = [
  'demotion_card_intro1',
  'demotion_card_intro2',
  'demotion_card_intro3',
];

/**
 * `offers` holds at least one card here; the empty case has already gone to the result page.
 */
type SpareCardOfferProps = {
  application: CardApplyState;
  offers: SpareCard[];
  navigation: Navigation;
};

function SpareCardOffer({ application, offers, navigation }: SpareCardOfferProps) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const { post } = useRequestToast();
  const { settle } = useOutcome();
  const isOpen = useStaysOpen();
  const success = useSuccess(navigation);
  // The index of the chosen offer as text, since the radios carry text values. '0' selects the
  // first from the start, and '1' becomes `offers[1]` when the card is added.
  const [position, setPosition] = useState('0');
  // Remembers a finished saving across presses, for the case that the submission after it fails.
  const [isSaved, setSaved] = useState(false);

  // Describes the saving for `settle`: how to send it, and how to find out from the server whether
  // it took effect. `isMade` looks for the name of any offer, not just the chosen one: with Lite
  // and Lite Plus on offer, finding Lite among the applied cards is enough.
  const addition = (offer: SpareCard) => ({
    send: () => saveSpareCard(post, offer, numberOf(application)),
    isMade: async () => {
      const names = await fetchAppliedCardNames(post, numberOf(application));
      return offers.some(({ channelCardName = '' }) => names.includes(channelCardName));
    },
  });

  // Saving, submission and navigation must keep this order. On a first press the card is saved and
  // `isSaved` is set. If the submission then fails, the rest is skipped and the page stays; the
  // next press finds `isSaved` and goes straight to the submission.
  const { submit: add, isBusy } = useSubmit(async () => {
    const offer = offers[Number(position)];
    if (!offer) return;
    // A card that was saved stays so, though the application could not be handed in again.
    const wasAdded = isSaved || (await settle(addition(offer)));
    // Compared strictly: false alone ends the attempt, and the applicant can press again.
    if (wasAdded === false) return;
    // Set before the submission, so that its failure cannot undo the memory of the saving.
    setSaved(true);
    // An application by form needs no second submission. For JUMIO it is sent even if the page has
    // been left meanwhile, because the card is already saved; `isOpen` guards the navigation
    // alone.
    if (application.applicationType === APPLICATION_TYPE.JUMIO) {
      await submitCheckedApplication(post, application);
    }
    if (isOpen()) navigation.replace('ResultPage', success);
  });

  // The top inset is added to the page's own 40, so an inset of 20 gives 60. The choice is locked
  // while a request runs and once a card is saved, since a later press repeats the submission and
  // could not save another card.
  return (
    <Container
      scroll
      contentContainerStyle={[styles.content, { paddingTop: top + 40 }]}
      footer={
        <View style={styles.footer}>
          <Button variant="primary" size="lg" loading={isBusy} onPress={add}>
            {t('demotions_card_apply')}
          </Button>
          <Button variant="text" loading={isBusy} onPress={() => goHome(navigation)}>
            {t('demotions_card_returnHome')}
          </Button>
        </View>
      }
    >
      <VStack style={styles.titles}>
        <Text variant="heading-md" textAlign="center">
          {t('demotion_card_disw')}
        </Text>
        <Text variant="body-md" color="text-sec" textAlign="center">
          {t('demotion_card_dis1')}
        </Text>
      </VStack>
      <Box card style={styles.panel}>
        <VStack style={styles.lines}>
          <Text variant="heading-xs">{t('demotion_card_dis2')}</Text>
          <Text variant="body-md" color="text-sec">
            {t('demotion_card_dis3')}
          </Text>
        </VStack>
        <RadioGroup
          value={position}
          onChange={setPosition}
          isDisabled={isBusy || isSaved}
          style={styles.offers}
        >
          {offers.map(({ channelCreditCardId, channelCardName, channelCardShowImage }, index) => (
            <Radio key={channelCreditCardId} value={String(index)}>
              <CardFaceImage source={{ uri: channelCardShowImage }} />
              <Text variant="subtitle-sm" style={styles.name}>
                {channelCardName}
              </Text>
            </Radio>
          ))}
        </RadioGroup>
        <VStack style={styles.lines}>
          {ADVANTAGES.map((key) => (
            <HStack key={key} style={styles.advantage}>
              <CheckIcon width={16} color="icon-success" />
              <Text variant="body-md">{t(key)}</Text>
            </HStack>
          ))}
        </VStack>
      </Box>
    </Container>
  );
}

/**
 * `words` fills the screen and centres the waiting text. `name` takes the width left beside the
 * card face, so long names wrap.
 */
const styles = StyleSheet.create({
  words: { flex: 1, justifyContent: 'center', gap: 16 },
  content: { gap: 24, paddingBottom: 16 },
  titles: { gap: 8 },
  panel: { gap: 20 },
  lines: { gap: 8 },
  offers: { gap: 16 },
  name: { flex: 1 },
  advantage: { alignItems: 'center', gap: 8 },
  footer: { gap: 8, padding: 16 },
});
