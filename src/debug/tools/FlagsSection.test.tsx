/*
 * Taps the currency flag twice in a development and in a production build, and reads the store
 * after each tap.
 */
import { render } from '@testing-library/react-native';
import { ENV } from '@/engine/environment/env';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { Application } from '@/testing/Application';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { FlagsSection } from './FlagsSection';

prepareScreenTests();

/**
 * ENV is shared and changed in place, so its first value is kept and put back after each case.
 */
const { nodeEnv } = ENV;
afterEach(() => {
  ENV.nodeEnv = nodeEnv;
});

// Both start from 2. In development a tap turns anything but 0 into 0, and then 0 into 1; in
// production the row can't be pressed and 2 stays.
it.each([
  { build: 'development', after: [0, 1] },
  { build: 'production', after: [2, 2] },
] as const)('a tap on a flag of a $build build leaves $after', async ({ build, after }) => {
  // Set before rendering, because the row reads it while it renders.
  ENV.nodeEnv = build;
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(2));
  render(<FlagsSection />, { wrapper: Application });
  for (const expected of after) {
    await press('是否多币种 multiCurrencyFlag');
    expect(appStore.getState().global.multiCurrencyFlag).toBe(expected);
  }
});
