/*
 * Exercises the two web pages for cards, `ApplyCardDetail` and `ApplyCardEquity`, whose posted
 * messages begin an application or choose a card's face. The web view is replaced by a plain
 * element, through which the tests post messages and report navigation. They then answer the
 * requests for the list and the product, and check the front route and the `cardApply` state. On
 * the detail page the list comes before the product, so the order of the answers is part of what
 * is tested.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { buildSettings } from '@/platform/buildSettings';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';

// Renders a host element that keeps the props, so that handlers can be called without a native
// view. React is required inside the factory because Jest hoists it above the imports.
jest.mock('react-native-webview', () => {
  const { createElement } = jest.requireActual('react');
  return { __esModule: true, default: (props: object) => createElement('WebPage', props) };
});

const { answer, refuse, server } = prepareScreenTests();
const { setAppliedRovuv, setApplicationType, setApplyExtraParms, setIsECM } =
  cardApplyProcessSlice.actions;

const LIST = '/queryRovuvList/v5';
const PRODUCT = '/getCardDataByProductId';
/**
 * Built from the app's own web address, as messages are heard or ignored according to the page
 * that is showing.
 */
const url = `${buildSettings.mainWebUrl}/h5/card-detail/travel?productId=46`;

const faces = [{ cardFaceCode: 'F1', cardImage: 'front', cardBackImage: 'back' }];
const travel = {
  channelCreditCardId: 31,
  channelCardName: 'Travel',
  productList: [{ productId: 46, productFaceList: faces, recommend: 0 }],
};

/**
 * Looked up anew for each use, since a render may have given the element other handlers.
 */
const webPage = () => screen.UNSAFE_getByType('WebPage' as never);

/**
 * A string is posted as it is, so that text that isn't JSON can be tried; other values are
 * serialised. The event's `url` stays the same after `goTo`, so it is the reported navigation that
 * makes a page a stranger's.
 */
async function post(message: unknown) {
  const data = typeof message === 'string' ? message : JSON.stringify(message);
  fireEvent(webPage(), 'message', { nativeEvent: { data, url } });
  await pass();
}

const goTo = (address: string) =>
  act(async () => {
    const nativeEvent = { url: address, title: '', canGoBack: true, loading: false };
    webPage().props.onNavigationStateChange(nativeEvent);
  });

const journey = () => appStore.getState().cardApply;

beforeEach(() => {
  // With the manual type, a finished choice leads to `ApplyCardManual`, the route that most of
  // these tests wait for.
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.MANUAL));
  appStore.dispatch(setIsECM(false));
  appStore.dispatch(setAppliedRovuv([]));
  appStore.dispatch(setApplyExtraParms(undefined));
});

it('begins the application with what was chosen on the page, once the list is there', async () => {
  await openScreen('ApplyCardDetail', { url });
  await post({ productId: '46', selCardFaceCode: 'F1', given: 'Grace', agreed: true });
  // The message came before the list, so it is held back: no product is asked for however long
  // this takes. Once the list is there, a further delay passes before the request goes out.
  await pass(1000);
  expect(server.callsTo(PRODUCT)).toHaveLength(0);
  await answer(LIST, [travel]);
  expect(server.callsTo(PRODUCT)).toHaveLength(0);
  await pass(1000);
  expect(await answer(PRODUCT, travel)).toEqual({ productId: '46' });
  expect(frontRoute()?.name).toBe('ApplyCardManual');
  // Values from the page are stored as text, so `true` becomes `'true'`. Code `F1` picks the face
  // whose front becomes the shown image and whose back becomes `selCardFaceImage`.
  expect(journey()).toMatchObject({
    applyExtraParms: { selCardFaceCode: 'F1', given: 'Grace', agreed: 'true' },
    appliedRovuv: [{ channelCardShowImage: 'front', selCardFaceImage: 'back' }],
    appliedRovuvFlat: [{ productId: 46, channelCreditCardId: 31, cardFaceCode: 'F1' }],
  });
});

it('offers further cards, unless the face of a chosen one was all that was missing', async () => {
  await openScreen('ApplyCardDetail', { url });
  await answer(LIST, [travel]);
  await post({ productId: 12 });
  // Product 12 isn't in the list, so product 46 is left to recommend and the sheet opens instead
  // of the form.
  const everyday = { channelCreditCardId: 21, productList: [{ productId: 12 }] };
  await answer(PRODUCT, everyday);
  expect(frontRoute()).toMatchObject({
    name: 'RecommendCard',
    params: { item: { productId: 12 }, recommendations: [{ productId: 46 }] },
  });
  // Takes the first tree away before the second scenario opens a screen on the same store.
  screen.unmount();

  const chosen = { productId: 46, channelCreditCardId: 31, productFaceList: faces };
  // Product 46 is already chosen and brings its faces along, so the message needs no product
  // request. It fills in the face of the second card and leaves the first without one.
  appStore.dispatch(setAppliedRovuv([{ productId: 12, channelCreditCardId: 21 }, chosen]));
  await openScreen('ApplyCardEquity', { url });
  await post({ productId: 46, selCardFaceCode: 'F1', h5Source: 'cardRecommend' });
  expect(frontRoute()?.name).toBe('ApplyCardManual');
  expect(journey().appliedRovuv.map(({ selCardFaceImage }) => selCardFaceImage)).toEqual([
    undefined,
    'back',
  ]);
});

it.each(['ApplyCardDetail', 'ApplyCardEquity'] as const)(
  'leaves what was entered for the main card, when %s only chooses the face of another',
  async (page) => {
    const chosen = { productId: 46, channelCreditCardId: 31, productFaceList: faces };
    const entered = { family: 'TAN', accountNumber: 'K1', agreed: 'true', staff_id: '' };
    appStore.dispatch(setAppliedRovuv([{ productId: 12, channelCreditCardId: 21 }, chosen]));
    appStore.dispatch(setApplyExtraParms(entered));
    await openScreen(page, { url });
    // The detail page asks for the list on opening; the equity page is tested without one.
    if (page === 'ApplyCardDetail') await answer(LIST, [travel]);
    // `family` and `accountNumber` differ from what was entered and must lose: `TAN` and `K1`
    // stay. `staff_id` and the face code are taken over.
    const told = { family: '', accountNumber: 'K2', staff_id: 'S1', selCardFaceCode: 'F1' };
    await post({ productId: 46, h5Source: 'cardRecommend', ...told });
    expect(frontRoute()?.name).toBe('ApplyCardManual');
    const { applyExtraParms, appliedRovuvFlat } = journey();
    expect(applyExtraParms).toMatchObject({ ...entered, staff_id: 'S1', selCardFaceCode: 'F1' });
    expect(appliedRovuvFlat[1]).toMatchObject({ productId: 46, cardFaceCode: 'F1' });
  },
);

it('takes the choice of a face for an application when no such card is chosen', async () => {
  appStore.dispatch(setAppliedRovuv([{ productId: 12, channelCreditCardId: 21 }]));
  await openScreen('ApplyCardEquity', { url });
  await post({ productId: 46, selCardFaceCode: 'F1', h5Source: 'cardRecommend' });
  await answer(PRODUCT, travel);
  expect(frontRoute()?.name).toBe('ApplyCardManual');
  // The list of chosen cards is replaced, not extended: product 12 is gone and 46 stands alone.
  expect(journey().appliedRovuv).toMatchObject([{ productId: 46, selCardFaceImage: 'back' }]);
});

it('lets the customer try again when the list or the card could not be loaded', async () => {
  await openScreen('ApplyCardDetail', { url });
  await refuse(LIST);
  // After a refusal, the next message sets off the request again. Once the list has loaded, a
  // refused product is retried without another list.
  await post({ productId: 46 });
  await refuse(LIST);
  await post({ productId: 46 });
  await answer(LIST, [travel]);
  await refuse(PRODUCT);
  await post({ productId: 46 });
  await answer(PRODUCT, travel);
  expect(frontRoute()?.name).toBe('ApplyCardManual');
});

it('hears no stranger, wherever the page began', async () => {
  appStore.dispatch(setApplyExtraParms({ staff_id: 'S1' }));
  await openScreen('ApplyCardEquity', { url });
  // While a foreign page is showing, a message asks for no product and leaves the stored fields
  // untouched.
  await goTo('https://stranger.example/card-detail');
  await post({ productId: 46 });
  expect(server.callsTo(PRODUCT)).toHaveLength(0);
  expect(journey().applyExtraParms).toEqual({ staff_id: 'S1' });

  await goTo(url);
  // Even an unreadable message from the own page clears the earlier fields. The next one stores
  // `staff_id` but not `segmentType`.
  await post('no JSON');
  expect(journey().applyExtraParms).toBeUndefined();
  await post({ productId: 46, segmentType: 'DRIVER', staff_id: 'S2' });
  expect(journey().applyExtraParms).toEqual({ staff_id: 'S2' });
});
