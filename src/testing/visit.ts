import { act, fireEvent, screen } from '@testing-library/react-native';
import type { RootRoutes, RouteName } from '@/engine/navigation/routeParams';
import type { FakeServer } from './FakeServer';
import { openScreen } from './openScreen';
import { pass } from './prepareScreenTests';
import { layOut } from './userActions';

/** What calls answer, by their paths: always the same, or a function of what was sent. */
export type Answers = Record<string, unknown>;

/** How a screen is found by the row of a table that is about it. */
export type Visit<Name extends RouteName> = {
  /** What the row is about, for the name of the test. */
  what: string;
  name: Name;
  params?: RootRoutes[Name];
  /** Brings about what the store, the phone and the configuration have to hold. */
  given?: () => void;
  before?: Answers;
};

/** What the customer taps, by its text or label, or whatever else they do. */
export type Tap = string | RegExp | (() => void);

/** By then sheets have opened and closed; what a toast says can still be read. */
export const SETTLING_MS = 1000;

export async function visit<Name extends RouteName>(
  server: FakeServer,
  { name, params, given, before = {} }: Omit<Visit<Name>, 'what'>,
): Promise<void> {
  given?.();
  for (const [path, data] of Object.entries(before)) {
    server.when(path, (call) => call.answer(typeof data === 'function' ? data(call.body) : data));
  }
  await openScreen(name, params as never);
  // Pages side by side wait for their width.
  await layOut();
  await pass(SETTLING_MS);
}

export async function tap(one: Tap, times = 1): Promise<void> {
  const press = typeof one === 'function' ? one : pressOn(one);
  // Both come before anything is drawn anew.
  act(() => {
    for (let time = 0; time < times; time += 1) press();
  });
  await pass(SETTLING_MS);
}

/** The newest of that name: what lies above the others. */
function pressOn(name: string | RegExp): () => void {
  const found = [...screen.queryAllByLabelText(name), ...screen.queryAllByText(name)].at(-1);
  if (!found) throw new Error(`There is no "${name}" to tap`);
  return () => void fireEvent.press(found);
}

/** By the field's placeholder or label. */
export const typeInto = (field: string | RegExp, text: string) => () => {
  const named = screen.queryAllByPlaceholderText(field);
  const inputs = named.length > 0 ? named : screen.getAllByLabelText(field);
  for (const input of inputs) fireEvent.changeText(input, text);
};

export const tick = () => fireEvent.press(screen.getByRole('checkbox'));
