import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { pass } from './prepareScreenTests';

const tap = (name: string | RegExp) =>
  fireEvent.press(screen.queryByText(name) ?? screen.getByLabelText(name));

/** Taps what bears this text or, like an icon or a switch, this label for screen readers. */
export async function press(name: string | RegExp): Promise<void> {
  tap(name);
  await pass();
}

/** Taps one after the other, as on a slow phone, which draws nothing between them. */
export async function pressQuickly(...names: (string | RegExp)[]): Promise<void> {
  act(() => names.forEach(tap));
  await pass();
}

/** Replaces what stands in the field with this placeholder or label. */
export async function fill(field: string | RegExp, text: string): Promise<void> {
  fireEvent.changeText(screen.queryByPlaceholderText(field) ?? screen.getByLabelText(field), text);
  await pass();
}

/** Goes back as by the phone's own button. */
export async function goBack(): Promise<void> {
  act(() => navigationRef.goBack());
  await pass();
}

const WINDOW = { x: 0, y: 0, width: 360, height: 740 };

/**
 * Tells whatever waits for its size that it fills the window: in tests nothing is measured. In a browser,
 * what another page covers has no size.
 */
export async function layOut(layout = WINDOW): Promise<void> {
  const isMeasured = ({ type, props }: ReactTestInstance) =>
    typeof type === 'string' && Boolean(props.onLayout);
  for (const view of screen.root.findAll(isMeasured)) {
    fireEvent(view, 'layout', { nativeEvent: { layout } });
  }
  await pass();
}
