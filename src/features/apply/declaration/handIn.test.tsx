/*
 * Plays through handing in an application against a fake server: a save, then a submission, and
 * what happens when either fails, gets no answer, or overlaps with going back, correcting
 * something or applying anew. Calls wait until a test answers, refuses or cuts them, so the order
 * of the lines is the order of events. Most checks look at how often an endpoint was called and
 * which routes are open at the end.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ENV } from '@/engine/environment/env';
import { leaveScreen, routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { reportedCalls } from '@/platform/analytics';
import { buildSettings } from '@/platform/buildSettings';
import { fakePhone } from '@/testing/fakePhone';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, goBack, press } from '@/testing/userActions';
import { getApplyStepRegistration } from '../offers/applyStepJump';

const { answer, refuse, server } = prepareScreenTests();
const { actions } = cardApplyProcessSlice;
const SAVE = '/saveApplication/manual/v2';
const SUBMIT = '/sumbitApplication/v5';
const LIST = '/queryUserApplications';
const QUERY = '/queryApplicationbyStep/v4';

const product = { productId: 1, channelCreditCardId: 1, channelCardName: 'Travel' };
/**
 * Runs from the bottom of the stack to the top, so the last name is the screen in front.
 */
const routeNames = () => openRoutes().map(({ name }) => name);

beforeEach(() => {
  ENV.appMode = 'uat';
  const { dispatch } = appStore;
  dispatch(userSlice.actions.updateLoginStatus(true));
  // Doubts are kept outside the application, so clearing that doesn't remove them. One left over
  // for the same card would make the next test look up the list before saving.
  dispatch(globalSlice.actions.setDoubts([]));
  dispatch(actions.clearApplication());
  // Doubts are filed under channelCreditCardId, so a later application for card 1 meets those of
  // an earlier one.
  dispatch(actions.setAppliedRovuv([{ ...product, productList: [product] }]));
  dispatch(actions.setChannelApplyNo('A1'));
});

/** On the last step, with everything that has to be agreed to. */
async function openDeclaration(flow: 'Manual' | 'Jumio' = 'Manual') {
  await openScreen(`ApplyCard${flow}`);
  await showDeclaration(flow);
}

/**
 * Separate from opening the screen, because tests that have gone back come here again: the step
 * then loads the record anew and needs both consents once more.
 */
async function showDeclaration(flow: 'Manual' | 'Jumio' = 'Manual') {
  act(() => getApplyStepRegistration()?.jump(`${flow}Declaration`));
  await answer(QUERY, { custName: 'GRACE TAN', residentialStatus: 'A' });
  await press(/I confirm I have read/);
  await press(/NOT a US tax resident/);
}

it('submits once, however often it is tapped, and leaves what has opened above it', async () => {
  await openDeclaration();
  const button = screen.getByText('Submit');
  // Two taps before anything can answer; a single save may follow.
  fireEvent.press(button);
  fireEvent.press(button);
  await pass();
  expect(await answer(SAVE)).toMatchObject({ stepNo: 6, pdpaFlag: 'Y', usaTaxResident: 'N' });
  // This tap comes while the submission is under way, and must not start a second round either.
  fireEvent.press(button);
  act(() => routePush('WebviewPage', { url: 'https://shop.example' }));
  // Compares the whole body, which shows that the manual flow adds no fields of its own.
  expect(await answer(SUBMIT)).toEqual({
    channelApplyNo: 'A1',
    myinfoApplyNo: '',
    applicationType: 3,
  });
  expect(server.callsTo(SAVE)).toHaveLength(1);
  expect(server.callsTo(SUBMIT)).toHaveLength(1);
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard', 'WebviewPage']);
});

it('submits nothing that was not saved, and can be tried again after either fails', async () => {
  await openDeclaration();
  await press('Submit');
  await refuse(SAVE);
  expect(server.callsTo(SUBMIT)).toHaveLength(0);

  await pass(5000);
  await press('Submit');
  await answer(SAVE);
  await refuse(SUBMIT);
  expect(routeNames()).toEqual(['TabBar', 'ApplyCardManual']);

  await pass(5000);
  await press('Submit');
  await answer(SAVE);
  await answer(SUBMIT);
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard']);
});

// The last column is the stack right after the move, and it has to be the same at the end: the
// submission goes through, but the applicant isn't led away from where they are now.
test.each([
  ['left', () => leaveScreen(openRoutes().at(-1)?.key ?? ''), ['TabBar']],
  ['followed a message', () => routePush('ApplyCard'), ['TabBar', 'ApplyCardManual', 'ApplyCard']],
])('hands in what was begun, though the applicant has %s and applies anew', async (_, go, open) => {
  await openDeclaration();
  await press('Submit');
  act(go);
  // The store now holds A2 and a card with the same id but another name. Anything that read the
  // store too late would give itself away with "A2" or "Other".
  act(() => {
    appStore.dispatch(actions.clearApplication());
    appStore.dispatch(actions.setAppliedRovuv([{ ...product, channelCardName: 'Other' }]));
    appStore.dispatch(actions.setChannelApplyNo('A2'));
  });
  await answer(SAVE);
  expect(await answer(SUBMIT)).toMatchObject({ channelApplyNo: 'A1' });
  expect(routeNames()).toEqual(open);
  expect(reportedCalls.at(-1)?.values[1]).toMatchObject({
    application_id: 'A1',
    card_name: 'Travel',
  });
});

it('remembers what it has handed in until the applicant is back from another application', async () => {
  const phone = fakePhone();
  await openDeclaration();
  await press('Submit');
  await answer(SAVE);
  // The applicant leaves before the answer, so nobody sees the success when it comes.
  await phone.leave();
  await answer(SUBMIT);
  // One card gives one doubt. It stays despite the successful answer, until the applicant is back
  // to see the outcome.
  expect(appStore.getState().global.doubts).toHaveLength(1);
  await phone.comeBack();
  await pass(1000);
  expect(appStore.getState().global.doubts).toHaveLength(0);
});

// The steps share one screen, so replacing it works from an earlier step just as well.
it('leads on from the step that the applicant has gone back to meanwhile', async () => {
  await openDeclaration();
  await press('Submit');
  await answer(SAVE);
  await press('Back');
  await answer(SUBMIT);
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard']);
});

// Going back before the save is answered stops the submission; after that answer it is already on
// its way and can't be stopped.
it('submits nothing once the applicant has gone back to correct something', async () => {
  await openDeclaration();
  await press('Submit');
  await press('Back');
  await answer(SAVE);
  expect(server.callsTo(SUBMIT)).toHaveLength(0);

  await showDeclaration();
  await press('Submit');
  await answer(SAVE);
  await answer(SUBMIT);
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard']);
});

// The second Submit joins the submission under way: there is no further save, and the one answer
// leads on.
it('submits once, though the applicant goes back and on again before the answer', async () => {
  await openDeclaration();
  await press('Submit');
  await answer(SAVE);
  await press('Back');
  await showDeclaration();
  await press('Submit');
  await answer(SUBMIT);
  expect(server.callsTo(SAVE)).toHaveLength(1);
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard']);
});

// The draft holds a name that the server never got. While the record can't be loaded, neither that
// name nor the button appears, so nobody agrees to something other than what is stored.
it('has nobody hand in what they read on this phone alone', async () => {
  appStore.dispatch(actions.setApplayCardDraftData({ custName: 'NOT SAVED' }));
  await openScreen('ApplyCardManual');
  act(() => getApplyStepRegistration()?.jump('ManualDeclaration'));
  await pass();
  server.waitingCallTo(QUERY).loseConnection();
  await pass();
  expect(screen.queryByText('NOT SAVED')).toBeNull();
  expect(screen.queryByText('Submit')).toBeNull();

  await press('Retry');
  await answer(QUERY, { custName: 'GRACE TAN' });
  screen.getByText('GRACE TAN');
  screen.getByText('Submit');
});

it('shows a change that is still being saved when the applicant goes back', async () => {
  await openDeclaration();
  // Counted before the edit, so that the comparison below shows whether a new query went out too
  // early.
  const asked = server.callsTo(QUERY).length;
  // The last Edit belongs to the card section, where the embossed name is.
  fireEvent.press(screen.getAllByText('Edit').at(-1) as never);
  await pass();
  await press(/determine/);
  await fill('Embossed Name on Card', 'GRACE');
  await press('Next');
  await press('Back');
  // The query has to wait for the save, or it would bring back the old name.
  expect(server.callsTo(QUERY)).toHaveLength(asked);
  expect(await answer(SAVE)).toMatchObject({ preNameOnCard: 'GRACE' });
  await answer(QUERY, { preNameOnCard: 'GRACE' });
  screen.getByText('GRACE');
});

// The first query is still open when the name is corrected, so its answer "OLD" is out of date.
// The button has to stay away until a second query has brought the corrected name.
it('shows what was corrected before the summary had come the first time', async () => {
  await openScreen('ApplyCardManual');
  act(() => getApplyStepRegistration()?.jump('ManualDeclaration'));
  await pass();
  await correctName();
  await answer(SAVE);
  await answer(QUERY, { preNameOnCard: 'OLD' });
  expect(screen.queryByText('Submit')).toBeNull();
  await answer(QUERY, { preNameOnCard: 'GRACE' });
  screen.getByText('GRACE');
  screen.getByText('Submit');
});

// Each number falls back by itself: in the middle row the account is V1 while the workflow comes
// from the build settings.
test.each([
  [{ accountId: 'V1', workflowExecutionId: 'W1' }, ['V1', 'W1']],
  [{ accountId: 'V1' }, ['V1', buildSettings.identityFallbackWorkflowId]],
  [undefined, [buildSettings.identityFallbackAccountId, buildSettings.identityFallbackWorkflowId]],
])('an identity check that gave %j is named by %j', async (check, ids) => {
  appStore.dispatch(actions.setJumioInfo(check));
  await openDeclaration('Jumio');
  await press('Submit');
  await answer('/saveApplication/jumio');
  const { jumioAccountId, jumioWorkflowExecutionId } = await answer(SUBMIT);
  expect([jumioAccountId, jumioWorkflowExecutionId]).toEqual(ids);
});

// A lost connection leaves the outcome open, so the list of arrived applications is asked for. At
// first it has only A0 and the error is shown; on the next try it has A1, which counts as success
// without a second submission.
test('an application whose submission got no answer is looked up, each time', async () => {
  await openDeclaration();
  await press('Submit');
  await answer(SAVE);
  server.waitingCallTo(SUBMIT).loseConnection();
  await answer(LIST, [{ channelApplyNo: 'A0' }]);
  screen.getByText('Network Error');
  await pass(5000);

  await press('Submit');
  await answer(LIST, [{ channelApplyNo: 'A1' }]);
  expect(server.callsTo(SUBMIT)).toHaveLength(1);
  expect(screen.queryByText(/Your earlier attempt/)).toBeNull();
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard']);
});

/** Neither the submission nor the look for it gets an answer. */
async function submitInDoubt(): Promise<void> {
  await openDeclaration();
  await press('Submit');
  await answer(SAVE);
  server.waitingCallTo(SUBMIT).loseConnection();
  await pass();
  // With this look cut off as well, the doubt about A1 remains for the test to go on from.
  server.waitingCallTo(LIST).loseConnection();
  await pass();
}

// An empty list is enough here, since the doubt is about this very application. Only a doubt about
// another one that may still be under way holds a submission back.
test('one that has not arrived can be handed in again at once', async () => {
  await submitInDoubt();
  server.when(LIST, (call) => call.answer([]));
  await press('Submit');
  await answer(SAVE);
  await answer(SUBMIT);
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard']);
});

test('a look for it that ends late hands in nothing of the application begun meanwhile', async () => {
  await submitInDoubt();
  // Starts a look for A1, which is still waiting when A2 takes its place in the store.
  await press('Submit');
  act(() => {
    routePush('ApplyCard');
    appStore.dispatch(actions.clearApplication());
    appStore.dispatch(actions.setChannelApplyNo('A2'));
  });
  await answer(LIST, []);
  // The one save is that of the first attempt; the second Submit ended with its look.
  expect(server.callsTo(SAVE)).toHaveLength(1);
});

/** From the last step to the one before, and on from there. */
async function correctName(): Promise<void> {
  await press('Back');
  await press(/determine/);
  await fill('Embossed Name on Card', 'GRACE');
  await press('Next');
}

// The submission is already out, so both cases lead on to the next screen. The message appears
// once after a correction and not at all otherwise, which is what +isCorrected counts: 1 or 0.
test.each([true, false])(
  'a correction before the answer (%s) came too late',
  async (isCorrected) => {
    await openDeclaration();
    await press('Submit');
    await answer(SAVE);
    if (isCorrected) await correctName();
    else await press('Back');
    await answer(SUBMIT);
    expect(screen.queryAllByText(/Your earlier attempt went through/)).toHaveLength(+isCorrected);
    expect(routeNames()).toEqual(['TabBar', 'DemotionCard']);
  },
);

// Nothing was changed in between, so finding A1 in the list is plain success and needs no message.
test('who has only gone back hears nothing of a correction', async () => {
  await submitInDoubt();
  await press('Back');
  await showDeclaration();
  await press('Submit');
  await answer(LIST, [{ channelApplyNo: 'A1' }]);
  expect(screen.queryByText(/Your earlier attempt/)).toBeNull();
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard']);
});

// The correction itself is saved, but the first submission had arrived without it. The applicant
// is told so, and A1 isn't submitted a second time.
test('who has corrected something meanwhile hears that it came too late', async () => {
  await submitInDoubt();
  await correctName();
  await answer(SAVE);
  await answer(QUERY, { preNameOnCard: 'GRACE' });
  await press(/I confirm I have read/);
  await press(/NOT a US tax resident/);
  await press('Submit');
  await answer(LIST, [{ channelApplyNo: 'A1' }]);
  screen.getByText(/Your earlier attempt went through/);
  expect(server.callsTo(SUBMIT)).toHaveLength(1);
  expect(routeNames()).toEqual(['TabBar', 'DemotionCard']);
});

// The doubt about A1 stands in the way of A2, as both are for the same card. An empty list doesn't
// settle it while A1 may yet arrive; once A1 is listed, the applicant is taken to the status
// screen instead of submitting.
test('before another application for the card the applicant hears of the one in doubt', async () => {
  await submitInDoubt();
  screen.getByText(/couldn't confirm whether this went through/);
  screen.unmount();

  appStore.dispatch(actions.clearApplication());
  appStore.dispatch(actions.setChannelApplyNo('A2'));
  await openDeclaration();
  await press('Submit');
  // The server may be at it still.
  await answer(LIST, []);
  screen.getByText(/couldn't confirm whether we received your last application/);
  await press('Submit');
  await answer(LIST, [{ channelApplyNo: 'A1' }]);
  screen.getByText(/We did receive your last application for this card/);
  expect(frontRoute()?.name).toBe('ApplicationStatus');
  expect(server.callsTo(SUBMIT)).toHaveLength(1);

  // Having been told about A1 ends the doubt, so this Submit goes straight to the save without
  // another look.
  await goBack();
  await press('Submit');
  await answer(SAVE);
  expect(await answer(SUBMIT)).toMatchObject({ channelApplyNo: 'A2' });
});
