/*
 * Exercises the sheet of further cards through the rendered screen, with the sign-on browser
 * mocked and requests left pending until a test answers or refuses them. `open` puts the shared
 * store in a known state, waits for the sheet and supplies three add-ons. The tests then press
 * buttons, answer in the order in which the flow asks, and look at the front route or at the
 * `cardApply` state. That order matters: the sign-on address is asked for after the card check has
 * been answered.
 */
import { screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { openSignOnBrowser } from '@/platform/signOnBrowser';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press, pressQuickly } from '@/testing/userActions';

jest.mock('@/platform/signOnBrowser', () => ({
  openSignOnBrowser: jest.fn(async () => ({ type: 'dismiss' })),
}));

const { server, answer, refuse } = prepareScreenTests();
const { setApplicationType, setApplyExtraParms, setIsECM, setIsScan } =
  cardApplyProcessSlice.actions;

/** With the face that was chosen for it. */
const item = {
  productId: 12,
  channelCreditCardId: 21,
  channelCardName: 'Everyday',
  channelCardShowImage: 'front',
  selCardFaceImage: 'back',
  productList: [{ productId: 12, channelCardShowImage: 'usual' }],
};
/**
 * `fields` go into the product, not the card: `productStyle: 1` makes Lite and Lite Plus rivals,
 * while Corvel has neither a style nor a face.
 */
const addOn = (channelCardName: string, productId: number, fields: object = {}) => ({
  channelCardName,
  channelCreditCardId: productId,
  appLink: `https://a.example/card-detail/visa-corvel?productId=${productId}`,
  productList: [{ productId, ...fields }],
});

const journey = () => appStore.getState().cardApply;

async function open() {
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.MYINFO));
  appStore.dispatch(setIsECM(false));
  appStore.dispatch(setIsScan(false));
  appStore.dispatch(setApplyExtraParms({ staff_id: 'S1', family: 'Tan' }));
  await openScreen('RecommendCard', { item, recommendations: [] });
  // Lets the screen's 300 ms fallback timer fire, which opens the sheet even without a transition
  // event.
  await pass(300);
  await answer('/queryRecommendCard', [
    addOn('Lite', 49, { productStyle: 1 }),
    addOn('Lite Plus', 50, { productStyle: 1 }),
    addOn('Corvel', 46),
  ]);
}

it('goes on with the chosen cards in the order of choosing, once the choice is allowed', async () => {
  await open();
  // In the end product 49 stands beside the main card: the later of the two rival presses counted,
  // and pressing Lite Plus again before the check was answered didn't displace it.
  await pressQuickly('Lite Plus', 'Lite');
  screen.getByText('Only one Pirel card can be selected.');
  await press('Confirm');
  await pressQuickly('Lite Plus', 'Confirm');
  await refuse('/checkApplyCardType');
  await press('Confirm');
  await answer('/checkApplyCardType', [{ channelApplyNo: 'A9' }]);
  await answer('/getAuthoriseUrl/v3', { requestUrl: 'https://sign-on.example' });
  expect(openSignOnBrowser).toHaveBeenCalledWith('https://sign-on.example');
  // The number `A9` of the first entry becomes the application code. `staff_id` goes from `S1` to
  // empty, and `family` is kept.
  expect(journey()).toMatchObject({
    cardApplyCode: 'A9',
    applyExtraParms: { staff_id: '', location: '', family: 'Tan' },
  });
  expect(journey().appliedRovuv).toMatchObject([item, { productId: 49 }]);
});

it('opens no sign-on for an applicant who has gone back meanwhile', async () => {
  await open();
  await press('Confirm');
  await answer('/checkApplyCardType', []);
  await goBack();
  await pass(250);
  await answer('/getAuthoriseUrl/v3', { requestUrl: 'https://late.example' });
  // The address is unique to this test, so calls that an earlier test made on the shared mock
  // can't disturb the result.
  expect(openSignOnBrowser).not.toHaveBeenCalledWith('https://late.example');
});

it('tells when the other cards could not be loaded, and lets the first be applied for alone', async () => {
  await openScreen('RecommendCard', { item, recommendations: [] });
  await pass(300);
  await refuse('/queryRecommendCard');
  await press('Retry');
  await refuse('/queryRecommendCard');
  screen.getByText("Couldn't load");
  // The main card is chosen without the list, so confirming works after two refusals and applies
  // for product 12 alone.
  await press('Confirm');
  // No other application is under way.
  await answer('/checkApplyCardType', null);
  expect(journey().appliedRovuv.map(({ productId }) => productId)).toEqual([12]);
  expect(server.callsTo('/getAuthoriseUrl/v3')).toHaveLength(1);
});

it('has the face of a card chosen first', async () => {
  await open();
  await press('Corvel');
  await press('Confirm');
  // The add-on's own link is rebuilt: the path becomes `/equity`, `productId=46` stays, and of the
  // entered fields `staff_id` is passed on but `family` isn't.
  const query = 'productId=46&h5Source=cardRecommend&staff_id=S1';
  expect(frontRoute()).toMatchObject({
    name: 'ApplyCardDetail',
    params: { url: `https://a.example/equity?${query}` },
  });
});

it('slides down before it leaves', async () => {
  await open();
  await goBack();
  // The second press falls into the running slide and must not cut it short.
  await goBack();
  expect(frontRoute()?.name).toBe('RecommendCard');
  await pass(250);
  expect(frontRoute()?.name).toBe('TabBar');
});
