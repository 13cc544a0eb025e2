import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { pass } from './prepareScreenTests';

/** Taps what bears this text or, like an icon or a switch, this label for screen readers. */
export async function press(name: string | RegExp): Promise<void> {
  fireEvent.press(screen.queryByText(name) ?? screen.getByLabelText(name));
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
