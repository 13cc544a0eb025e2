/*
 * Checks how calls end for the caller and what the user sees of a failure. The hook runs alone in
 * the application wrapper where toasts are concerned, and inside a real stack of screens where a
 * dialog leads on to another one. Tests that change the display rules or the language put them
 * back at their end, since both are shared with the tests after them.
 */
import { StackActions } from '@react-navigation/native';
import { act, renderHook, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { changeLang } from '@/engine/store/slices/localizationSlice';
import { Application } from '@/testing/Application';
import { openAlone } from '@/testing/openAlone';
import { openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { useRequestToast } from './useRequestToast';

const { server } = prepareScreenTests();

const openHook = () => renderHook(useRequestToast, { wrapper: Application }).result.current;

it('resolves the payload and sends the language of the application', async () => {
  const { post, get } = openHook();
  // The language of the application is set after the headers of the caller, so 'fr' gives way to
  // 'en'.
  const posted = post('/pay', { id: 1 }, { headers: { language: 'fr' } });
  const call = await server.call(0);
  expect(call.body).toEqual({ id: 1 });
  expect(call.request.headers.get('language')).toBe('en');
  call.answer();
  expect(await posted).toEqual({});

  // An empty `baseURL` marks another server, whose body is given whole instead of the payload
  // inside an envelope.
  const page = get('https://example.com/page', { a: 1 }, { baseURL: '' });
  (await server.call(1)).send('whole body');
  expect(await page).toBe('whole body');
});

it('shows a refusal and rejects with it', async () => {
  const { post, get } = openHook();
  const refusal = { code: 9, msg: 'Card is closed' };
  const posted = post('/pay');
  (await server.call(0)).refuse(refusal);
  await act(() => expect(posted).rejects.toEqual(refusal));
  screen.getByText('Card is closed');
  await pass(4000);
  expect(screen.queryByText('Card is closed')).toBeNull();

  const got = get('/card');
  // A refused `get` shows the message of the server directly, without asking the error policy.
  (await server.call(1)).refuse({ code: 10021220, msg: 'As it came' });
  await act(() => expect(got).rejects.toMatchObject({ code: 10021220 }));
  screen.getByText('As it came');
});

it('takes a refusal away once the same call succeeds that was made again after it', async () => {
  const PAY = '/velk-service-user/receipt/qrcode/pay';
  const { post } = openHook();
  // Both calls go out before either is refused. The second therefore isn't a new attempt after the
  // refusal, and its success must leave the toast alone, although both share the path that the
  // toast is named after.
  const [refused, beside] = [post(PAY), post(PAY, { id: 2 })];
  (await server.call(0)).refuse({ code: 9, msg: 'Card is closed' });
  await act(() => expect(refused).rejects.toMatchObject({ code: 9 }));
  (await server.call(1)).answer();
  await act(() => beside);
  const again = post(PAY);
  // Sending again isn't enough to take the toast away: only the success of that call does.
  await pass(300);
  screen.getByText('Card is closed');

  (await server.call(2)).answer();
  await act(() => again);
  await pass(300);
  expect(screen.queryByText('Card is closed')).toBeNull();
});

it('tells in the language of the application that nothing gets through', async () => {
  appStore.dispatch(changeLang('zh'));
  const posted = openHook().post('/pay');
  (await server.call(0)).loseConnection();
  await act(() => expect(posted).rejects.toBeInstanceOf(Error));
  screen.getByText('网络异常,请稍后再试或联系客服');
  act(() => appStore.dispatch(changeLang('en')));
});

it('tells the reason where the display rules lack a list', async () => {
  const { newErrCode } = appConfigCache.get();
  // Parsing gets a null past the types where a list of codes belongs. The reason has to be shown
  // all the same.
  appConfigCache.update({ newErrCode: JSON.parse('{"strongCue":{"Home":null}}') });
  const posted = openHook().post('/pay');
  (await server.call(0)).refuse({ code: 9, msg: 'Card is closed' });
  await act(() => expect(posted).rejects.toMatchObject({ code: 9 }));
  screen.getByText('Card is closed');
  appConfigCache.update({ newErrCode });
});

it('opens the configured screen after the dialog: on top of the first, else in place', async () => {
  const { newErrCode } = appConfigCache.get();
  // Code 3 now brings up a dialog whose confirmation leads to 'Elsewhere'.
  appConfigCache.update({ newErrCode: { time: {}, strongCue: { Elsewhere: [3] } } });
  let requests = {} as ReturnType<typeof useRequestToast>;
  await openAlone(() => {
    requests = useRequestToast();
    return null;
  });
  // In the first round 'Alone' is the bottom screen, at index 0, so 'Elsewhere' is pushed on top
  // of it. The end of that round replaces it by a second 'Alone' at index 1, which the next round
  // replaces in turn. Both rounds so end with the same two routes.
  for (const index of [0, 1]) {
    const posted = requests.post('/pay', { index });
    (await server.call(index)).refuse({ code: 3, msg: `Refused ${index}` });
    await act(() => expect(posted).rejects.toMatchObject({ code: 3 }));
    const before = navigationRef.getCurrentRoute()?.key;
    await press('Confirm');
    await pass(1000);
    expect(openRoutes().map(({ name }) => name)).toEqual(['Alone', 'Elsewhere']);
    expect(navigationRef.getCurrentRoute()?.key).not.toBe(before);
    act(() => navigationRef.dispatch(StackActions.replace('Alone')));
  }
  appConfigCache.update({ newErrCode });
});

it('opens the configured screen above the tabs, whichever of them is chosen', async () => {
  const { newErrCode } = appConfigCache.get();
  appConfigCache.update({ newErrCode: { time: {}, strongCue: { Language: [3] } } });
  // Set up before the screen opens, because the call is made while it opens.
  server.when('/customer/info', (call) => call.refuse({ code: 3, msg: 'Refused' }));
  // With a tab other than the first there is a way back inside the tabs, yet the root stack is
  // still at index 0, so the screen is pushed and the tabs stay.
  await openScreen('TabBar', { screen: 'Profile' }, []);
  await press('Confirm');
  await pass(1000);
  expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar', 'Language']);
  appConfigCache.update({ newErrCode });
});
