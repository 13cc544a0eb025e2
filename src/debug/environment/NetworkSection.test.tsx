/*
 * Takes one rendered page through its choices in turn and checks that rows, fields and environment
 * agree after each. The steps build on one another, so their order matters: the page starts on the
 * build's own address in dev mode, and the last step leads back there.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ENV } from '@/engine/environment/env';
import { getGrayEnv } from '@/engine/http/grayEnv';
import { buildSettings } from '@/platform/buildSettings';
import { Application } from '@/testing/Application';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { NetworkSection } from './NetworkSection';
import { connectTo, DEBUG_ENV_URLS } from './switchEnv';

prepareScreenTests();

it('shows what each choice has changed, at once', async () => {
  jest.replaceProperty(buildSettings, 'appMode', 'dev');
  // Comes before the render, because the page takes the first content of its fields from the
  // network at that moment.
  connectTo(buildSettings.baseUrl, 'dev');
  render(<NetworkSection />, { wrapper: Application });
  await pass();
  const domain = () => screen.getByLabelText('Custom domain').props.value;
  expect(domain()).toBe(buildSettings.baseUrl);

  await press('uat');
  screen.getByText(DEBUG_ENV_URLS.uat);
  expect([domain(), ENV.appMode]).toEqual(['', 'uat']);
  await fill('Custom domain', 'https://other.example.com ');
  // The preset stands below the mode of the same name.
  const [, preset] = screen.getAllByText('uat');
  if (preset) fireEvent.press(preset);
  // The preset was active already, so pressing it leaves the typed text alone.
  expect(domain()).toBe('https://other.example.com ');
  await press('Apply custom domain');
  screen.getByText('https://other.example.com');

  await fill('Gray tag', ' blue ');
  // The field may hold outer blanks, but the tag is applied without them.
  screen.getByText('blue');
  expect(getGrayEnv()).toBe('blue');
  await press('Clear gray tag');
  screen.getByText('(off)');

  fireEvent.press(screen.getByRole('switch'));
  screen.getByText('21 (override)');
  await press('Reset → built-in (21)');
  screen.getByText('-1 (built-in)');

  await press('Clear → built-in env');
  screen.getByText(buildSettings.baseUrl);
  expect([domain(), ENV.appMode]).toEqual(['', 'dev']);
});
