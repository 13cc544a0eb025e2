/*
 * Checks the dialog page through its own controls, once for the Dialog drawn by the page and once
 * for the one shown through useDialog. The labels pressed here are the texts of the page's
 * presets, switches and fields, so rewording them there breaks these tests.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { DesignSystemDialog } from './DesignSystemDialog';

prepareScreenTests();

const showDirectly = () => press('Show(直用 Dialog 组件)');
const showByProvider = () => press(/^Show\(useDialog/);
/**
 * Needs exactly one checkbox on screen, since getByRole throws otherwise.
 */
const isTicked = () => screen.getByRole('checkbox').props.accessibilityState?.checked;

it('gives the panel back its defaults with a preset, but keeps the tick and the last callback', async () => {
  await openAlone(DesignSystemDialog);
  await press('带协议');
  await fill('Title Text', 'Edited');
  await fill('主按钮', 'Go on');
  await showDirectly();
  screen.getAllByText('Edited');
  fireEvent.press(screen.getByRole('checkbox'));
  await press('Go on');
  screen.getByText('最近一次回调:primary');

  await press('长正文 → 自动升 480');
  screen.getByText('最近一次回调:primary');
  await showDirectly();
  expect(isTicked()).toBe(true);
  screen.getByText('Title title Title title Title title');
});

it('shows the same by the provider, which ticks for itself and tells only its buttons', async () => {
  await openAlone(DesignSystemDialog);
  await press('带协议');
  await showDirectly();
  fireEvent.press(screen.getByRole('checkbox'));
  await press('Close');
  await pass(500);
  screen.getByText('最近一次回调:close');

  for (const label of ['Show Body Text 2', 'Show Illustration(插图位 80×80,Header 之后标题之前)']) {
    fireEvent.press(screen.getByRole('switch', { name: label }));
  }
  await fill('Body Text 1', 'First');
  await fill('Body Text 2', 'Second');
  // With an empty label the provider's button reads "Confirm", which is pressed further down.
  await fill('主按钮', '');
  await showByProvider();
  screen.getByText('First\n\nSecond');
  // The tick set in the direct dialog lives in the page and is not handed to the provider.
  expect(isTicked()).toBe(false);
  await press('Close');
  // Still the "close" of the direct dialog: closing the provider's one reports nothing to the
  // page.
  screen.getByText('最近一次回调:close');

  await showByProvider();
  await press('Confirm');
  screen.getByText('最近一次回调:provider · primary');
});
