/*
 * Runs the version check together with the blocking alert against a fake server and a fake phone.
 * Each test answers the calls by their index, 0 for the first and 1 for the one after the first
 * return to the application, and then looks at which dialog is on the screen. Optional updates can
 * be declined and come back, while a required one stays.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { appStore } from '@/engine/store/appStore';
import { changeLang } from '@/engine/store/slices/localizationSlice';
import { useDialog } from '@/kit';
import * as browser from '@/platform/inAppBrowser';
import * as links from '@/platform/links';
import * as systemBack from '@/platform/systemBack';
import { Application } from '@/testing/Application';
import { fakePhone } from '@/testing/fakePhone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { ForceUpdateAlert } from './ForceUpdateAlert';
import { useVersionCheck } from './useVersionCheck';

/**
 * The doubled backslash puts a real backslash and an "n" into the note, as the server sends them.
 */
const optional = {
  update: true,
  force: false,
  updateContent: 'Faster\\nSafer',
  updateContentZh: '更快',
  appUrl: 'https://store.example.com/app',
};
const required = { ...optional, force: true, updateContent: 'Required' };

const { server } = prepareScreenTests();
let phone: ReturnType<typeof fakePhone>;

beforeEach(() => {
  phone = fakePhone();
  // The tests look for English texts and for the English note.
  appStore.dispatch(changeLang('en'));
});

function VersionCheck() {
  return <ForceUpdateAlert info={useVersionCheck()} />;
}

/**
 * Opens another dialog on mounting, so that it is already there when the server's answer arrives.
 */
function Warning() {
  const { showDialog } = useDialog();
  // biome-ignore lint/correctness/useExhaustiveDependencies: warns once
  useEffect(() => showDialog({ content: 'Was it paid?' }), []);
  return <VersionCheck />;
}

/**
 * Time passes first so that the call can go out, and again after the answer so that a dialog can
 * appear.
 */
async function answer(index: number, info: object) {
  await pass();
  await act(async () => (await server.call(index)).answer(info));
  await pass(1000);
}

// The second case shows that even a forced update stays silent when its note is empty.
it.each([
  { ...optional, update: false },
  { ...required, updateContent: '' },
])('says nothing about %j', async (info) => {
  render(<VersionCheck />, { wrapper: Application });
  await answer(0, info);
  expect(screen.queryByText('New Version Update')).toBeNull();
});

it('offers an optional update until it is taken or declined, again at every return', async () => {
  const open = jest.spyOn(links, 'openAddress').mockResolvedValue();
  render(<VersionCheck />, { wrapper: Application });
  await answer(0, optional);
  // The two characters from the server have become one line break.
  screen.getByText('Faster\nSafer');
  fireEvent.press(screen.getByText('Cancel'));
  // The declined offer must not come back by itself, only after the next return.
  await pass(5000);
  expect(screen.queryByText('New Version Update')).toBeNull();

  await phone.comeBack();
  await answer(1, optional);
  fireEvent.press(screen.getByText('Confirm'));
  await pass(1000);
  expect(open).toHaveBeenCalledWith(optional.appUrl);
  expect(screen.queryByText('New Version Update')).toBeNull();
});

it('asks again at the next return where it got no answer', async () => {
  render(<VersionCheck />, { wrapper: Application });
  await pass();
  // The lost call still counts as call 0, which is why the answer below goes to call 1.
  server.waitingCallTo('/settings/launch/v2').loseConnection();
  await pass();
  await phone.comeBack();
  await answer(1, optional);
  screen.getByText('New Version Update');
});

it('leaves a dialog alone that is being read, and offers the update later', async () => {
  render(<Warning />, { wrapper: Application });
  await answer(0, optional);
  // getByText fails on two matches, so this line also shows that no update dialog with its own
  // "Confirm" lies beside the warning.
  fireEvent.press(screen.getByText('Confirm'));
  await pass(1000);
  expect(screen.queryByText('Was it paid?')).toBeNull();

  await phone.comeBack();
  await answer(1, optional);
  screen.getByText('New Version Update');
});

it('puts a required update in the place of the dialog that is open', async () => {
  render(<VersionCheck />, { wrapper: Application });
  // The optional offer stays open on purpose; the required one has to take its place at the
  // return.
  await answer(0, optional);
  await phone.comeBack();
  await answer(1, required);
  screen.getByText('Required');
  // "Cancel" belongs to the optional offer, so its absence shows that the old dialog is gone.
  expect(screen.queryByText('Cancel')).toBeNull();
});

it.each([
  ['optional', optional, 'Confirm'],
  ['required', required, 'Update'],
])(
  'opens an %s update on the web site in a browser: the system would lead back here',
  async (_, info, button) => {
    jest.spyOn(browser, 'hasInAppBrowser').mockResolvedValue(true);
    const open = jest.spyOn(browser, 'openInAppBrowser').mockResolvedValue('opened');
    const openBySystem = jest.spyOn(links, 'openAddress');
    // An address on the web site itself, unlike the store address in the shared data, is expected
    // to open in the browser inside the application.
    const appUrl = 'https://www.localhost/download';
    render(<VersionCheck />, { wrapper: Application });
    await answer(0, { ...info, appUrl });
    fireEvent.press(screen.getByText(button));
    await pass(1000);
    expect(open).toHaveBeenCalledWith(appUrl, expect.anything());
    expect(openBySystem).not.toHaveBeenCalled();
  },
);

it('never lets go of a required update', async () => {
  // Opening the store fails here, which must neither close the alert nor leave its button busy.
  jest.spyOn(links, 'openAddress').mockRejectedValue(new Error('No store'));
  const takeBack = jest.spyOn(systemBack, 'onSystemBack');
  render(<VersionCheck />, { wrapper: Application });
  await answer(0, required);
  // Calls the handler that was registered last, as a press on the system's back button would; true
  // means that the press is used up.
  expect(takeBack.mock.lastCall?.[0]()).toBe(true);

  fireEvent.press(screen.getByText('Update'));
  await pass(5000);
  await phone.comeBack();
  // A later answer that no longer forces the update must not replace the required one.
  await answer(1, optional);
  screen.getByText('Required');
  expect(screen.queryByText('Cancel')).toBeNull();
  // The failed attempt is over, so the user can try again.
  expect(screen.getByRole('button', { name: 'Update' })).toBeEnabled();
});
