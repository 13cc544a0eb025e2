/*
 * Drives the debug centre by touches on its bubble, presses and the passing of time, with one mock
 * tool in the list. Each test renders it afresh in a mode other than prod, where it would show
 * nothing. The tool has the key capture, so it is reached both by hand and by the overlay's
 * request, and its filter text tells these two ways apart.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { ENV } from '@/engine/environment/env';
import { getDebugPanelOpen, runAfterDebugPanelClosed } from '@/engine/inspector/debugPanelOpen';
import { Application } from '@/testing/Application';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { requestOpenCapture } from '../overlay/trackHudStore';
import { DebugCenter } from './DebugCenter';
import type { DebugTool, DebugToolProps } from './DebugTool';

const ranAfterPanel = jest.fn();

function MockTool({ initialFilter, onClose, onBackHandlerChange }: DebugToolProps) {
  // The registered step takes itself away when it runs, so the back after it leaves the tool.
  const goFurtherIn = () => onBackHandlerChange(() => onBackHandlerChange(null));
  // Asks for the later run straight after closing, before the effect that lowers the open flag has
  // run.
  const leave = () => {
    onClose();
    runAfterDebugPanelClosed(ranAfterPanel);
  };
  return (
    <>
      <Text>{`filter: ${initialFilter}`}</Text>
      <Text onPress={goFurtherIn}>Go further in</Text>
      <Text onPress={leave}>Leave</Text>
    </>
  );
}

// Jest lifts this call above the imports and lets the factory name a variable of the file only if
// it begins with "mock", in upper or lower case.
jest.mock('./debugTools', () => {
  const tool = { title: 'Tool', subtitle: 'for a test', getComponent: () => MockTool };
  const DEBUG_TOOLS: DebugTool[] = [{ ...tool, key: 'capture' }];
  return { DEBUG_TOOLS };
});

prepareScreenTests();

beforeEach(() => {
  ENV.appMode = 'sit';
  render(<DebugCenter />, { wrapper: Application });
});
afterEach(() => {
  ENV.appMode = 'prod';
});

/** Puts a finger on the bubble, moves it by the distance and takes it off. */
function touchBubble(distance: number): void {
  const start = { absoluteX: 30, absoluteY: 600 };
  const end = { absoluteX: 30 + distance, absoluteY: 600 };
  act(() =>
    fireGestureHandler(getByGestureTestId('debug-bubble'), [
      { ...start, state: State.BEGAN },
      { ...start, state: State.ACTIVE },
      { ...end, state: State.ACTIVE },
      { ...end, state: State.END },
    ]),
  );
}

async function openTool(): Promise<void> {
  touchBubble(0);
  // One tap counts only when the 280 ms wait for a second has run out.
  await pass(280);
  await press('Tool — for a test');
}

/** By the system's own button. */
const goBack = () => act(async () => screen.UNSAFE_getByType(Modal).props.onRequestClose());

it('opens by one tap, and folds to a dot by two', async () => {
  // A move of 4 is below the slop of 5, and 279 ms is within the wait, so the two touches count as
  // a double tap.
  touchBubble(4);
  await pass(279);
  touchBubble(0);
  await pass(1000);
  expect(screen.queryByText('DEV')).toBeNull();
  expect(screen.queryByText('Debug Center')).toBeNull();

  // A move of 5 is already a drag, so no tap begins to wait.
  touchBubble(5);
  await pass(1000);
  expect(screen.queryByText('Debug Center')).toBeNull();

  touchBubble(0);
  await pass(280);
  screen.getByText('Debug Center');
  expect(getDebugPanelOpen()).toBe(true);
});

it('runs what a tool wants after the panel once, when it has gone, and opens on the list again', async () => {
  await openTool();
  await press('Leave');
  expect(getDebugPanelOpen()).toBe(false);
  expect(ranAfterPanel).not.toHaveBeenCalled();
  await pass(1000);
  // Both the vanished window and the 450 ms timer flush what waits; the count shows that it ran
  // just once.
  expect(ranAfterPanel).toHaveBeenCalledTimes(1);

  touchBubble(0);
  await pass(280);
  screen.getByText('Debug Center');
});

it('goes back from a view further in, then from the tool, then out', async () => {
  await openTool();
  screen.getByText('filter: undefined');
  await press('Go further in');
  await goBack();
  // The tool is still there, for the first back only ran its registered step.
  screen.getByText('Leave');
  await goBack();
  screen.getByText('Debug Center');
  await goBack();
  await pass(300);
  expect(screen.queryByText('Debug Center')).toBeNull();
});

it('opens on the traffic that the overlay asks for', async () => {
  act(() => requestOpenCapture('http'));
  await pass();
  screen.getByText('filter: http');
});
