/*
 * Opens the agreement screen with different route params and checks what it shows, what it asks
 * the server for and what it reports to analytics. Params with only an id lead to a request, the
 * full set shows the agreement right away, and no params at all give the empty page. The later
 * tests cover recovery: a lookup or a consent that fails leaves the user a way to try again.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { checkAgreementUpdate } from '@/engine/agreements/agreementUpdate';
import { reportedCalls } from '@/platform/analytics';
import type { ServerCall } from '@/testing/FakeServer';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';

/**
 * Serves both as a server answer and as a full set of route params, since the field names are the
 * same.
 */
const given = {
  agreementId: '7',
  agreementType: 'PRIVACY',
  agreementVersion: '2',
  policyUrl: 'https://a.example',
};

const { answer, server } = prepareScreenTests();

/**
 * Gives null while no web view is rendered, which is how the tests tell that an agreement isn't
 * showing yet.
 */
const page = () => screen.UNSAFE_queryByType('WebView' as never);
const button = (name: string) => screen.queryByRole('button', { name });

it('says that there is nothing when it is told nothing', async () => {
  await openScreen('AgreementDetail');
  screen.getByText('No records at the moment.');
  expect([page(), button('I Agree'), server.calls.length]).toEqual([null, null, 0]);
  expect(reportedCalls.at(-1)).toMatchObject({
    values: ['page_view', { scene: 'deeplink', is_required: false }],
  });
});

// Only true counts as agreed. A signature that is left out behaves like false, so the user can
// still agree.
it.each([
  [true, 'Agreed'],
  [false, 'I Agree'],
  [undefined, 'I Agree'],
])(
  'shows an agreement whose signature the server gives as %s with "%s"',
  async (signStatus, label) => {
    await openScreen('AgreementDetail', { agreementId: '7' });
    const call = await server.call(0);
    expect([call.body, page()]).toEqual([{ agreementId: '7' }, null]);
    await act(async () => call.answer({ ...given, signStatus }));
    expect(page()?.props.source).toEqual({ uri: 'https://a.example' });
    expect(button(label)?.props.accessibilityState?.disabled).toBe(signStatus === true);
  },
);

it('shows an agreement that the home page asks about at the same time', async () => {
  server.when('/privacy/list', (call) => call.answer([given]));
  const check = checkAgreementUpdate();
  await pass();
  await openScreen('AgreementDetail', { agreementId: '7' });
  // The home page's check and the screen each send a request of their own for agreement 7, so two
  // answers are needed. The check ends with null, yet the screen still offers the button.
  expect(await answer('/popupDecision', given)).toEqual({ agreementId: '7' });
  await answer('/popupDecision', given);
  expect(await check).toBeNull();
  expect(button('I Agree')).toBeEnabled();
});

// An empty answer and a lost connection must both end in a Retry button, not in the page that says
// there are no records.
it('stays for another try when the agreement does not come', async () => {
  await openScreen('AgreementDetail', { agreementId: '7' });
  for (const settle of [
    (call: ServerCall) => call.answer({}),
    (call: ServerCall) => call.loseConnection(),
  ]) {
    // Each retry adds a call, so only the newest one is settled in a round.
    server.calls.slice(-1).forEach(settle);
    await pass();
    fireEvent.press(screen.getByText('Retry'));
    await pass();
  }
  server.calls.at(-1)?.answer({ ...given, signStatus: false });
  await pass();
  expect(button('I Agree')).toBeEnabled();
});

it('lets the user try again until the consent is recorded', async () => {
  await openScreen('AgreementDetail', { ...given, scene: 'reconfirm' });
  const agree = () =>
    act(async () => {
      fireEvent.press(button('I Agree') as never);
    });
  // The params are complete, so no lookup comes first and the consent is call 0.
  await agree();
  const first = await server.call(0);
  expect(first.body).toMatchObject({ agreementId: '7', action: 'confirm', agreed: true });
  expect(button('I Agree')).toBeDisabled();
  // The refusal's message is shown as it came, and the button has to work again for the second
  // attempt to be sent.
  await act(async () => first.refuse({ code: 5, msg: 'Later.' }));
  expect(screen.getByText('Later.')).toBeTruthy();

  await agree();
  const second = await server.call(1);
  await act(async () => second.answer());
  expect(button('Agreed')).toBeDisabled();
  // One page view, then a click and an outcome for each of the two attempts.
  expect(reportedCalls.map(({ values }) => values[0])).toEqual([
    'page_view',
    'click_confirm',
    'confirm_failed',
    'click_confirm',
    'confirm_success',
  ]);
});
