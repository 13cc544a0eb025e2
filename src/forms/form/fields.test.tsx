/*
 * Draws the form's fields in a live form and checks what the form then holds, beside what the
 * screen shows. Most tests go through `renderForm`: it mounts a `FormScreen`, which hands its form
 * out after each drawing, so that `form.current` is the latest one. A test then types, presses or
 * submits like a customer and reads the values back with `getValues` or from the arguments of a
 * submit handler. Submitting is awaited inside `act`, because the resolver answers asynchronously
 * and the fields redraw after it.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type ReactNode, useEffect } from 'react';
import type { Control, UseFormReturn } from 'react-hook-form';
import { TextInput } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { option } from '@/engine/dictionary/dictionaryEntries';
import { setDict } from '@/engine/dictionary/dictStateSlice';
import { appStore } from '@/engine/store/appStore';
import { Text } from '@/kit/text/Text';
import { Application } from '@/testing/Application';
import { createValidationResolver } from './createValidationResolver';
import { FormCheckbox } from './FormCheckbox';
import { FormInput, type FormInputProps } from './FormInput';
import { FormMultiSelect } from './FormMultiSelect';
import { FormPhoneAreaInput } from './FormPhoneAreaInput';
import { FormPhoneSearchInput } from './FormPhoneSearchInput';
import { FormSelect } from './FormSelect';
import { FormSubmitButton } from './FormSubmitButton';
import { useAppForm } from './useAppForm';

type Values = Record<string, unknown>;
type Form = UseFormReturn<Values>;

type ScreenOptions = {
  defaultValues?: Values;
  resolver?: ReturnType<typeof createValidationResolver<Values>>;
};

interface ScreenProps extends ScreenOptions {
  fields: (control: Control<Values>) => ReactNode;
  onDrawn: (form: Form) => void;
}

function FormScreen({ fields, onDrawn, ...options }: ScreenProps) {
  const form = useAppForm<Values>(options);
  // It has no dependency list, so it runs after every drawing. `useAppForm` returns a new object
  // each time, and an earlier one may carry state that is out of date.
  useEffect(() => onDrawn(form));
  return fields(form.control);
}

/** Draws fields in a form and gives the form's state. */
function renderForm(fields: ScreenProps['fields'], options?: ScreenOptions) {
  // The newest comes first: `unshift` puts each form in front of the earlier ones, and `current`
  // takes the first.
  const drawn: Form[] = [];
  render(<FormScreen {...options} fields={fields} onDrawn={(form) => void drawn.unshift(form)} />, {
    wrapper: Application,
  });
  return {
    // A getter, so that each `form.current` in a test looks again. A plain property would hold on
    // to the form of the first drawing.
    get current() {
      const [form] = drawn;
      if (!form) throw new Error('The form was not drawn');
      return form;
    },
  };
}

/**
 * Their order matters: the test about the order of picks expects "a" before "c".
 */
const options = [
  option('a', 'Apple', '苹果'),
  option('b', 'Berry', '莓'),
  option('c', 'Cherry', '樱桃'),
];

describe('the text about a missing value', () => {
  // "schema text" must not reach anybody: `useAppForm` replaces the message of a missing value by
  // one made from the field's label. "No address" tells of a wrong value instead, and comes
  // through as written.
  const resolver = createValidationResolver<Values>((v) =>
    v.object({
      email: v.string().required('schema text').matches(/@/, 'No address'),
      fruits: v.array().min(1, 'schema text'),
    }),
  );

  test('names the field, to the first handler that sees it and on the screen', async () => {
    const refused = jest.fn();
    const form = renderForm(
      (control) => (
        <>
          <FormInput control={control} name="email" label="Email" />
          <FormMultiSelect
            control={control}
            name="fruits"
            label="Fruits"
            defaultValue={[]}
            options={options}
          />
        </>
      ),
      { resolver },
    );

    // The texts are put in while the resolver runs, before the library calls `refused`. That is
    // why even the first handler gets "Please enter Email", and why a list that is too short reads
    // "Please choose Fruits".
    await act(() => form.current.handleSubmit(jest.fn(), refused)());
    expect(refused.mock.calls[0][0]).toMatchObject({
      email: { type: 'required', message: 'Please enter Email' },
      fruits: { type: 'min', message: 'Please choose Fruits' },
    });
    expect(screen.getByText('Please enter Email')).toBeTruthy();

    // After a refused submission the library checks again at each change. "me" is no longer
    // missing but has no "@", so the other message takes over without a second submission.
    fireEvent.changeText(screen.getByLabelText('Email'), 'me');
    expect(await screen.findByText('No address')).toBeTruthy();
  });
});

test('an error that the screen sets itself may take the focus along', () => {
  const form = renderForm((control) => <FormInput control={control} name="email" label="Email" />);
  // `spyOn` gives back the spy that is already there if the method was spied on before, so
  // `mockClear` sets its count to zero. `shouldFocusError: false` in `useAppForm` concerns
  // submissions alone; `setError` still finds the control through the ref that the field
  // registered.
  const focus = jest.spyOn(TextInput.prototype, 'focus').mockClear();
  act(() => form.current.setError('email', { message: 'Taken' }, { shouldFocus: true }));
  expect(focus).toHaveBeenCalledTimes(1);
});

test('a form without rules accepts everything', async () => {
  const accepted = jest.fn();
  // The label still makes the field pass rules that carry its texts. Without a resolver,
  // `useAppForm` answers with no errors, so these rules can't refuse the empty field.
  const form = renderForm((control) => <FormInput control={control} name="email" label="Email" />);
  await act(() => form.current.handleSubmit(accepted)());
  expect(accepted).toHaveBeenCalled();
});

/**
 * Reads the value in the component that owns the form, unlike `FormScreen`. The text follows only
 * if `watch` redraws this component and then answers anew.
 */
function CityScreen() {
  const { control, watch } = useAppForm<{ city: string }>();
  const city = watch('city');
  return (
    <>
      <FormInput control={control} name="city" label="City" />
      <Text>{city}</Text>
    </>
  );
}

test('watch follows the values', async () => {
  render(<CityScreen />, { wrapper: Application });
  fireEvent.changeText(screen.getByLabelText('City'), 'Rome');
  expect(await screen.findByText('Rome')).toBeTruthy();
});

test('the submit button waits for all required fields', () => {
  renderForm((control) => (
    <>
      <FormInput control={control} name="phone" label="Phone" defaultValue="8123" />
      <FormInput control={control} name="password" label="Password" isPassword />
      <FormSubmitButton control={control} requires={['phone', 'password']}>
        Next
      </FormSubmitButton>
    </>
  ));
  const button = () => screen.getByRole('button', { name: 'Next' });

  // The phone is filled by its default, so the password alone decides. Three blanks are trimmed to
  // nothing and count as empty; of "  x" an "x" is left, which is enough.
  fireEvent.changeText(screen.getByLabelText('Password'), '   ');
  expect(button()).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Password'), '  x');
  expect(button()).toBeEnabled();
});

describe('FormInput', () => {
  // Each row holds the field's name, its further props, the typed text and the stored value. The
  // name matters: apostrophes and curly quotes become backticks in "residentAddress.street", but
  // stay in a plain "street". `undefined` means that nothing typed got into the form.
  test.each<[string, Partial<FormInputProps<Values>>, string, string | undefined]>([
    ['residentAddress.street', {}, "St John's \u2018Old\u2019 Rd", 'St John`s `Old` Rd'],
    ['street', {}, "St John's", "St John's"],
    ['code', { stripSpaces: true }, ' 12\t3\n4 ', '1234'],
    ['code', { autoCapitalize: 'characters' }, ' a1 ', 'A1'],
    ['code', { isReadOnly: true }, '12', undefined],
    ['code', { isDisabled: true }, '12', undefined],
  ])('%s with %p stores %p as %p', (name, props, typed, stored) => {
    const form = renderForm((control) => (
      <FormInput control={control} name={name} label="Field" {...props} />
    ));
    fireEvent.changeText(screen.getByLabelText('Field'), typed);
    expect(form.current.getValues(name)).toBe(stored);
  });

  // The second case does nothing to leave the field, so the submission itself has to finish the
  // entry.
  test.each([
    ['it is left', {}, (input: ReactTestInstance) => void fireEvent(input, 'blur')],
    ['the form is sent', { autoCapitalize: 'characters' }, () => {}],
  ] as const)('leaves what a keyboard is still typing alone until %s', async (_, props, leave) => {
    const submit = jest.fn();
    const form = renderForm((control) => (
      <FormInput control={control} name="residentAddress.street" label="Street" {...props} />
    ));
    const input = screen.getByLabelText('Street');
    fireEvent(input, 'focus');
    fireEvent.changeText(input, "QUEEN'S");
    // While the field has the focus, it shows the text just as typed. Changing it under a keyboard
    // that is still composing could garble the entry, so the backtick appears only afterwards, in
    // the sent values and in the field alike.
    expect(input.props.value).toBe("QUEEN'S");
    leave(input);
    await act(() => form.current.handleSubmit(submit)());
    expect(submit.mock.lastCall?.[0]).toEqual({ residentAddress: { street: 'QUEEN`S' } });
    expect(input.props.value).toBe('QUEEN`S');
  });

  test('leaves capitals without blanks around them', () => {
    const form = renderForm((control) => (
      <FormInput control={control} name="name" label="Name" autoCapitalize="characters" />
    ));
    const input = screen.getByLabelText('Name');
    // Leaving an untouched field must not store an empty string: the value stays undefined. Later,
    // " ann lim " loses its outer blanks but keeps the one between the words.
    fireEvent(input, 'blur');
    expect(form.current.getValues('name')).toBeUndefined();
    fireEvent(input, 'focus');
    fireEvent.changeText(input, ' ann lim ');
    fireEvent(input, 'blur');
    expect(form.current.getValues('name')).toBe('ANN LIM');
  });

  test('keeps what was typed right before it is left', () => {
    const form = renderForm((control) => (
      <FormInput control={control} name="name" label="Name" autoCapitalize="characters" />
    ));
    const input = screen.getByLabelText('Name');
    fireEvent.changeText(input, 'an');
    // One `act` around both events keeps the field from being redrawn between them. The blur
    // handler still belongs to the drawing with "an", so it has to read the form's present value,
    // or the last "n" would be lost.
    act(() => {
      fireEvent.changeText(input, 'ann');
      fireEvent(input, 'blur');
    });
    expect(form.current.getValues('name')).toBe('ANN');
  });

  test('goes like that also where a tap on the button leaves it the focus', async () => {
    const submit = jest.fn();
    const form = renderForm(
      (control) => (
        <>
          <FormInput control={control} name="name" label="Name" autoCapitalize="characters" />
          <FormInput control={control} name="code" defaultValue="a1" autoCapitalize="characters" />
        </>
      ),
      {
        resolver: createValidationResolver((v) => v.object({ name: v.string().matches(/^\w+$/) })),
      },
    );
    fireEvent(screen.getByLabelText('Name'), 'focus');
    fireEvent.changeText(screen.getByLabelText('Name'), 'ann ');
    await act(() => form.current.handleSubmit(submit)());
    expect(submit.mock.lastCall?.[0]).toEqual({ name: 'ANN', code: 'a1' });
  });

  test('clears an earlier value when it has no default', () => {
    // The field writes its missing default over "Ann", since a value from `defaultValues` isn't an
    // entry. The input shows an empty string in place of undefined.
    const form = renderForm((control) => <FormInput control={control} name="name" label="Name" />, {
      defaultValues: { name: 'Ann' },
    });
    expect(form.current.getValues('name')).toBeUndefined();
    expect(screen.getByLabelText('Name').props.value).toBe('');
  });
});

describe('a default', () => {
  // Their values are numbers, while the default is the string "2". The two have to match all the
  // same, and the string is what gets stored.
  const numbered = [
    { value: 1, label: 'One' },
    { value: 2, label: 'Two' },
  ];
  // A default that isn't among the options is dropped, leaving "" or, with `isArrayValue`, an
  // empty list; the field then shows its prompt again.
  test.each([
    ['of the options', { defaultValue: 'b' }, 'b', 'Berry'],
    ['of options that are numbers', { defaultValue: '2', options: numbered }, '2', 'Two'],
    ['of no option', { defaultValue: 'x' }, '', 'Please select Fruit'],
    ['of the options, in a list', { defaultValue: ['b'], isArrayValue: true }, ['b'], 'Berry'],
    [
      'of no option, in a list',
      { defaultValue: ['x'], isArrayValue: true },
      [],
      'Please select Fruit',
    ],
  ])('%s', (_, props, stored, shown) => {
    const form = renderForm((control) => (
      <FormSelect control={control} name="fruit" label="Fruit" options={options} {...props} />
    ));
    expect(form.current.getValues('fruit')).toEqual(stored);
    expect(screen.getByText(shown)).toBeTruthy();
  });

  test('of several picks keeps those that are offered', () => {
    const form = renderForm((control) => (
      <FormMultiSelect
        control={control}
        name="fruits"
        defaultValue={['x', 'c']}
        options={options}
      />
    ));
    expect(form.current.getValues('fruits')).toEqual(['c']);
  });
});

test('picks are stored in the order of the options', async () => {
  const form = renderForm((control) => (
    <FormMultiSelect control={control} name="fruits" label="Fruits" options={options} />
  ));
  fireEvent.press(screen.getByText('Please select Fruits'));
  // Cherry is picked before Apple, yet "a" is stored first.
  fireEvent.press(await screen.findByText('Cherry'));
  fireEvent.press(screen.getByText('Apple'));
  fireEvent.press(screen.getByText('Confirm (2)'));
  expect(form.current.getValues('fruits')).toEqual(['a', 'c']);
});

test('a reversed checkbox stores "N" when ticked', () => {
  const form = renderForm((control) => (
    <FormCheckbox control={control} name="noNews" label="Send me news" reverse />
  ));
  fireEvent.press(screen.getByRole('checkbox'));
  // Only the stored value is reversed; the box itself still shows as ticked.
  expect(form.current.getValues('noNews')).toBe('N');
  expect(screen.getByRole('checkbox')).toBeChecked();
});

describe('a phone number', () => {
  // A number with a single blank is split there into area code and number. One without a blank, or
  // none at all, gets the usual area "+65".
  test.each([
    ['+86 13800000000', { phone: '13800000000', phoneAreaCode: '+86' }],
    ['81234567', { phone: '81234567', phoneAreaCode: '+65' }],
    ['+65 8123 4567', { phone: '8123', phoneAreaCode: '+65' }],
    [undefined, { phone: undefined, phoneAreaCode: '+65' }],
  ])('from %p', (defaultValue, stored) => {
    const form = renderForm((control) => (
      <FormPhoneSearchInput control={control} name="phone" defaultValue={defaultValue} />
    ));
    const areas = [option('+65', 'Singapore'), option('+86', 'China')];
    // The area codes arrive after the field was drawn, so its default has to come out right
    // although the list was missing at first.
    act(() => void appStore.dispatch(setDict({ PHONEAREACODES: areas })));
    expect(form.current.getValues()).toEqual(stored);
  });

  test.each([FormPhoneSearchInput, FormPhoneAreaInput])('may be pasted whole', (PhoneInput) => {
    const form = renderForm((control) => <PhoneInput control={control} name="phone" />);
    // The area is already "+65" or "65", so that beginning is cut off: "+65 8123 4567" leaves
    // "81234567".
    fireEvent.changeText(screen.getByPlaceholderText(/mobile phone no/), '+65 8123 4567');
    expect(form.current.getValues('phone')).toBe('81234567');
  });

  test('tells its error once, and keeps a fixed area code', async () => {
    const form = renderForm(
      (control) => (
        <FormPhoneAreaInput control={control} name="phone" label="Mobile" isAreaDisabled />
      ),
      { resolver: createValidationResolver((v) => v.object({ phone: v.string().required() })) },
    );
    fireEvent.changeText(screen.getByDisplayValue('65'), '1');
    await act(() => form.current.handleSubmit(jest.fn())());
    // Area and number are two inputs of one field, so the message must not stand under both.
    await waitFor(() => expect(screen.getAllByText('Please enter Mobile')).toHaveLength(1));
    expect(form.current.getValues('phoneAreaCode')).toBe('65');
  });
});
