/*
 * Puts different kinds of form field through the same tests, so that they agree on when an entry
 * is kept, replaced, refused or submitted. The table `kinds` tells for each kind how to draw it,
 * which records it may be given, how a user enters something and what the form then stores.
 * `openForm` draws one row in a small form and gives the tests handles to change its props, clear
 * it and submit it. Most checks compare what stands on the screen before and after an event. Two
 * further forms cover the focus after a refusal and a slider whose limits change.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import type { Control } from 'react-hook-form';
import type { ReactTestInstance } from 'react-test-renderer';
import { semanticColors } from '@/design/colors';
import { option } from '@/engine/dictionary/dictionaryEntries';
import { setDict } from '@/engine/dictionary/dictStateSlice';
import { appStore } from '@/engine/store/appStore';
import { Button } from '@/kit/buttons/Button';
import * as datePicker from '@/platform/datePicker';
import * as focus from '@/platform/focusView';
import { Application } from '@/testing/Application';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { whatStands } from '@/testing/whatStands';
import { FormCheckbox } from './FormCheckbox';
import { FormDatePicker } from './FormDatePicker';
import { FormInput } from './FormInput';
import { FormMultiSelect } from './FormMultiSelect';
import { FormPhoneAreaInput } from './FormPhoneAreaInput';
import { FormPhoneSearchInput } from './FormPhoneSearchInput';
import { FormRadio } from './FormRadio';
import { FormSelect } from './FormSelect';
import { FormSlider } from './FormSlider';
import { FormTabSelect } from './FormTabSelect';
import { useAppForm } from './useAppForm';

prepareScreenTests();

type Values = Record<string, unknown>;

/** How long a sheet needs to close. */
const SHEET_MS = 1000;

type SharedProps = { control: Control<Values>; name: string; label: string; isReadOnly?: boolean };

/**
 * The tests draw the first record to begin with, and `enter` may rely on its text being on the
 * screen. `entered` is compared with what a submission holds under the name `field`.
 */
type FieldKind<Value> = {
  field: (shared: SharedProps, defaultValue: Value) => ReactNode;
  /** What a record says before, and what a later one says. */
  records: [Value, Value];
  /** Enters what neither record says. */
  enter: () => Promise<void>;
  /** What is stored of it. */
  entered: unknown;
};

/**
 * Lets the compiler check that a row's field and records agree on one type, then drops that type
 * so that rows of different kinds fit the same tests.
 */
const kind = <Value,>(row: FieldKind<Value>) => row as FieldKind<unknown>;

const fruits = ['Apple', 'Berry', 'Cherry'].map((name) => option(name, name));
/**
 * The name and the label are fixed because the tests read `submitted.field` and the rows find
 * their input by "Field".
 */
const sharedProps = (control: Control<Values>) => ({ control, name: 'field', label: 'Field' });
const choices = { options: fruits };
/**
 * The slider's records, 2000 and 3000, and its entry, 2100, lie within these limits, so none of
 * them is altered by being brought into range.
 */
const limits = { preCreditLimitMin: 1000, preCreditLimitMax: 9000 };

/** Each kind of field has a row. */
const kinds = {
  FormInput: kind({
    field: (shared, given: string) => <FormInput {...shared} defaultValue={given} />,
    records: ['Apple', 'Berry'],
    enter: () => fill('Field', 'Cherry'),
    entered: 'Cherry',
  }),
  FormTabSelect: kind({
    field: (shared, given: string) => (
      <FormTabSelect {...shared} {...choices} defaultValue={given} />
    ),
    records: ['Apple', 'Berry'],
    enter: () => press('Cherry'),
    entered: 'Cherry',
  }),
  FormSelect: kind({
    field: (shared, given: string) => <FormSelect {...shared} {...choices} defaultValue={given} />,
    records: ['Apple', 'Berry'],
    // The closed field shows the first record, so pressing "Apple" opens the choices. With another
    // record standing there this would find nothing to press.
    enter: async () => {
      await press('Apple');
      await press('Cherry');
    },
    entered: 'Cherry',
  }),
  FormMultiSelect: kind({
    field: (shared, given: string[]) => (
      <FormMultiSelect {...shared} {...choices} defaultValue={given} />
    ),
    records: [['Apple'], ['Berry']],
    // Cherry is added to the Apple of the first record, hence the 2 on the button and both values
    // in `entered`.
    enter: async () => {
      await press('Apple');
      await press('Cherry');
      await press('Confirm (2)');
    },
    entered: ['Apple', 'Cherry'],
  }),
  FormRadio: kind({
    field: (shared, given: string) => (
      <FormRadio
        {...shared}
        defaultValue={given}
        options={fruits.map(({ value }) => ({ value: String(value), label: String(value) }))}
      />
    ),
    records: ['Apple', 'Berry'],
    enter: () => press('Cherry'),
    entered: 'Cherry',
  }),
  FormCheckbox: kind({
    field: (shared, given: 'Y' | 'N' | undefined) => (
      <FormCheckbox {...shared} defaultValue={given} />
    ),
    records: [undefined, 'N'],
    enter: () => press('Field'),
    entered: 'Y',
  }),
  FormDatePicker: kind({
    field: (shared, given: string) => <FormDatePicker {...shared} defaultValue={given} />,
    records: ['2001-01-01', '2002-02-02'],
    // The platform's picker is replaced by one that answers at once. Months count from 0 in a
    // `Date`, so 2003, 2, 3 is the third of March.
    enter: async () => {
      jest.spyOn(datePicker, 'pickDate').mockResolvedValue(new Date(2003, 2, 3));
      await press('01 Jan 2001');
    },
    entered: '2003-03-03',
  }),
  FormSlider: kind({
    field: (shared, given: number) => (
      <FormSlider {...shared} defaultValue={given} limitData={limits} />
    ),
    records: [2000, 3000],
    // One step of the accessibility action stands in for a drag and adds 100: 2000 becomes 2100.
    enter: async () => {
      const nativeEvent = { actionName: 'increment' };
      fireEvent(screen.getByRole('adjustable'), 'accessibilityAction', { nativeEvent });
    },
    entered: 2100,
  }),
  FormPhoneSearchInput: kind({
    field: (shared, given: string) => <FormPhoneSearchInput {...shared} defaultValue={given} />,
    records: ['+65 81111111', '+86 82222222'],
    // The area code that stood beside it belongs to it.
    enter: () => fill('Field', '83333333'),
    entered: '83333333',
  }),
  FormPhoneAreaInput: kind({
    field: (shared, given: string) => <FormPhoneAreaInput {...shared} defaultValue={given} />,
    records: ['65 81111111', '86 82222222'],
    enter: () => fill('Field', '83333333'),
    entered: '83333333',
  }),
} satisfies Record<string, FieldKind<unknown>>;

/** A slider always has a valid value, and is shown only to be moved. */
const kindsWithErrors = Object.entries(kinds).filter(([name]) => name !== 'FormSlider');

type FormState = { isShown: boolean; isReadOnly?: boolean; record: unknown };
type Form = ReturnType<typeof useAppForm<Values>>;

type FieldFormProps = FormState & { row: FieldKind<unknown>; onDrawn: (form: Form) => void };

/**
 * The form belongs to this component and not to the field, so it outlives the field when `isShown`
 * turns false and only the field is unmounted.
 */
function FieldForm({ row, isShown, isReadOnly, record, onDrawn }: FieldFormProps) {
  const form = useAppForm<Values>();
  // Without a dependency list the effect runs after each render, so the test holds the form of the
  // latest one.
  useEffect(() => onDrawn(form));
  return isShown && row.field({ ...sharedProps(form.control), isReadOnly }, record);
}

/** Draws the field on its first record. */
function openForm(row: FieldKind<unknown>) {
  // One mutable object carries the current props and the form, so that the functions returned
  // below share them between draws.
  const drawn: { state: FormState; form?: Form } = {
    state: { isShown: true, record: row.records[0] },
  };
  const draw = () => (
    <FieldForm {...drawn.state} row={row} onDrawn={(form) => void Object.assign(drawn, { form })} />
  );
  render(draw(), { wrapper: Application });
  return {
    /** Shows or hides the field, or brings another record. */
    change: (next: Partial<FormState>) => {
      // Merged into the earlier state: a change of `record` alone leaves `isShown` and
      // `isReadOnly` as they were.
      Object.assign(drawn.state, next);
      screen.rerender(draw());
    },
    beginAnew: () =>
      act(() => {
        // Goes through the names that the form holds and not just `field`, because a phone field
        // also stores its area code.
        for (const name of Object.keys(drawn.form?.getValues() ?? {})) {
          drawn.form?.setValue(name, undefined);
        }
      }),
    /** Gives what ends the submission. */
    beginSubmitting: () => {
      // The promise runs its callback at once, so `end` is already the real resolver when the
      // returned function is called. Until then the handler stays pending, and with it the
      // submission.
      let end = () => {};
      const submission = new Promise<void>((resolve) => {
        end = resolve;
      });
      act(() => void drawn.form?.handleSubmit(() => submission)());
      // The asynchronous `act` also waits for the updates that follow once the submission has
      // ended.
      return () => act(async () => end());
    },
    // Gives the values that the form passed to its handler, or undefined when the form was refused
    // and the handler never ran.
    submit: async () => {
      const accept = jest.fn();
      await act(() => drawn.form?.handleSubmit(accept)());
      return accept.mock.lastCall?.[0];
    },
  };
}

// Both area codes that the phone records use are in the dictionary before a field is drawn.
beforeEach(() => {
  const PHONEAREACODES = [option('+65', 'Singapore'), option('+86', 'China')];
  appStore.dispatch(setDict({ PHONEAREACODES }));
});

describe.each(Object.entries(kinds))('%s', (_, row) => {
  // Two separate draws, so the field is really unmounted in between and has to find its entry
  // again in what outlived it.
  const hideAndShow = ({ change }: ReturnType<typeof openForm>) => {
    change({ isShown: false });
    change({ isShown: true });
  };

  test.each<[string, (form: ReturnType<typeof openForm>) => void]>([
    ['goes away and comes back', hideAndShow],
    ['gets a later record', ({ change }) => change({ record: row.records[1] })],
    [
      'gets a later record while it is away',
      ({ change }) => {
        change({ isShown: false });
        change({ record: row.records[1] });
        change({ isShown: true });
      },
    ],
  ])('keeps what was entered when it %s', async (_event, happen) => {
    const form = openForm(row);
    await row.enter();
    await pass(SHEET_MS);
    // Read only after the sheet has had time to close; otherwise its texts would count as part of
    // the field.
    const stood = whatStands();
    const submitted = await form.submit();
    expect(submitted.field).toEqual(row.entered);

    happen(form);
    expect(whatStands()).toEqual(stood);
    expect(await form.submit()).toEqual(submitted);
  });

  test('follows the record where nothing was entered, or the screen has begun it anew', async () => {
    const form = openForm(row);
    const stood = whatStands();
    form.change({ record: row.records[1] });
    const later = whatStands();
    // The checkbox has no first record, and an absent value may look the same as "N", so a
    // difference is expected only of the other kinds.
    if (row.records[0] !== undefined) expect(later).not.toEqual(stood);

    // The first record has to stand there again, since some rows open their choices by pressing
    // its text.
    form.change({ record: row.records[0] });
    await row.enter();
    await pass(SHEET_MS);
    form.beginAnew();
    form.change({ record: row.records[1] });
    // The record arrives after the clearing, and must look just as it did when nothing had ever
    // been entered.
    expect(whatStands()).toEqual(later);
  });
});

test.each(Object.entries(kinds))(
  '%s takes no entry while the form is submitted, and takes it after that',
  async (_, row) => {
    const form = openForm(row);
    // The whole drawn tree is compared here and not only its texts, so a changed style or an
    // opened sheet would be noticed too.
    const drawn = JSON.stringify(screen.toJSON());
    const end = form.beginSubmitting();
    // Nothing opens that it could be chosen from.
    await row.enter().catch(() => {});
    expect(JSON.stringify(screen.toJSON())).toBe(drawn);

    await end();
    // The very steps that had no effect during the submission must work now, which shows that they
    // were held back and not merely wrong.
    await row.enter();
    expect((await form.submit()).field).toEqual(row.entered);
  },
);

/**
 * Only host elements have a text as their type. Components that wrap them may carry the same props
 * and would be counted as well.
 */
const isOpenToInput = ({ type, props }: ReactTestInstance) =>
  typeof type === 'string' &&
  (props.editable === true || (props.accessible && !props.accessibilityState?.disabled));

test.each(kindsWithErrors)('%s can be read where it takes no input', (_, row) => {
  const form = openForm(row);
  const stood = whatStands();
  // Makes sure that the search finds something while the field is writable; without this the later
  // count of 0 would prove nothing.
  expect(screen.root.findAll(isOpenToInput)).not.toHaveLength(0);

  form.change({ isReadOnly: true });
  expect(whatStands()).toEqual(stood);
  expect(screen.root.findAll(isOpenToInput)).toHaveLength(0);
  expect(JSON.stringify(screen.toJSON())).not.toContain(semanticColors['text-disabled']);
});

test.each(kindsWithErrors)('%s holds nobody to an entry once it is locked', async (_, row) => {
  const form = openForm(row);
  // The same lock is applied twice: first to a field without an entry, as the measure, and then
  // after an entry. Both must look alike, so the later record wins over what was entered.
  const lock = () => form.change({ record: row.records[1], isReadOnly: true });
  lock();
  const stood = whatStands();
  form.change({ record: row.records[0], isReadOnly: false });
  await row.enter();
  await pass(SHEET_MS);
  lock();
  expect(whatStands()).toEqual(stood);
});

/** Two fields that are refused. The upper one appears last. */
function RefusedForm({ row, isWhole }: { row: FieldKind<unknown>; isWhole: boolean }) {
  // `field` is refused even while it isn't drawn, and its error is listed after that of `below`.
  // So the order of the errors can't be what makes the upper field come first.
  const { control, handleSubmit } = useAppForm<Values>({
    resolver: () => {
      const error = { type: 'matches', message: 'Refused' };
      return { values: {}, errors: { below: error, field: error } };
    },
  });
  return (
    <>
      {isWhole && row.field(sharedProps(control), row.records[0])}
      <FormInput control={control} name="below" label="Below" />
      <Button variant="primary" onPress={handleSubmit(() => {})}>
        Next
      </Button>
    </>
  );
}

test.each(kindsWithErrors)(
  '%s takes the focus when it is the first that is refused',
  async (_, row) => {
    // The replacement moves no focus but records the view it was asked for.
    const focusView = jest.spyOn(focus, 'focusView').mockReturnValue();
    render(<RefusedForm row={row} isWhole={false} />, { wrapper: Application });
    await press('Next');
    expect(focusView).toHaveBeenCalledTimes(1);
    const [below] = focusView.mock.lastCall ?? [];

    // Drawing the refused field must not move the focus by itself; only the next press of the
    // button may.
    screen.rerender(<RefusedForm row={row} isWhole />);
    expect(focusView).toHaveBeenCalledTimes(1);
    await press('Next');
    expect(focusView).toHaveBeenCalledTimes(2);
    // Identity is compared, as the two views differ in nothing else that the test could rely on.
    expect(focusView.mock.lastCall?.[0]).not.toBe(below);
  },
);

/**
 * `highest` replaces only the upper limit, so a test can lower it while the form and its value
 * live on.
 */
function LimitForm({ highest, onSubmit }: { highest: number; onSubmit: (values: Values) => void }) {
  const { control, handleSubmit } = useAppForm<Values>();
  const limitData = { ...limits, preCreditLimitMax: highest };
  return (
    <>
      <FormSlider control={control} name="limit" limitData={limitData} defaultValue={5000} />
      <Button variant="primary" onPress={handleSubmit(onSubmit)}>
        Next
      </Button>
    </>
  );
}

test('a chosen limit is brought into limits that arrive later', async () => {
  const submit = jest.fn();
  render(<LimitForm highest={9000} onSubmit={submit} />, { wrapper: Application });
  await kinds.FormSlider.enter();
  expect(whatStands()).toContain('5,100.00');
  screen.rerender(<LimitForm highest={2000} onSubmit={submit} />);
  // The entry had raised 5000 to 5100, which is above the new maximum of 2000. It is brought down
  // to that maximum, and the amount is then expected in two places.
  expect(whatStands().filter((text) => text === '2,000.00')).toHaveLength(2);
  await press('Next');
  // The form's value must have followed without another touch of the slider, and not just the text
  // on the screen.
  expect(submit.mock.lastCall?.[0]).toEqual({ limit: 2000 });
});
