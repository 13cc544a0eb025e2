/*
 * Opens by link each protected or shared route that generatorLinking gives one, while signed in,
 * and expects the navigation to end on that very route.
 */
import { act, render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { Application, createFakeServer } from '@/hooks/application.fixture';
import { RootRouter } from '../RootRouter';
import { generatorLinking } from '../routes/generatorLinking';
import { protectedRoutes, sharedRoutes } from '../routes/routeSets';

const links = Object.entries(generatorLinking([...protectedRoutes, ...sharedRoutes]));

it.each(links)('%s', async (routeName, linkName) => {
  createFakeServer();
  // The spy has to be in place before the render, or the router's subscription would go unseen and
  // leave no handler to call below.
  const listen = jest.spyOn(Linking, 'addEventListener');
  appStore.dispatch(globalSlice.actions.setIsFirstTimeOpenApp(false));
  render(<RootRouter />, { wrapper: Application });
  await act(async () => {});
  // Signing in only after the first render has settled lets the sign-in's own navigation finish
  // before the link arrives.
  await act(async () => {appStore.dispatch(userSlice.actions.updateLoginStatus(true))});
  await act(async () => {
    listen.mock.calls.filter(([n]) => n === 'url').at(-1)?.[1]({ url: `tamrix://${linkName}` });
  });
  expect(navigationRef.getCurrentRoute()?.name).toBe(routeName);
});
