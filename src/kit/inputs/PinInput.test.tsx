import { fireEvent, render, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { Application } from '@/testing/Application';
import { PinInput, type PinInputProps } from './PinInput';

describe('PinInput', () => {
  it('reports digits alone, and no more than it has cells', () => {
    const onChangeText = jest.fn();
    render(<PinInput value="" onChangeText={onChangeText} />, { wrapper: Application });

    fireEvent.changeText(screen.getByDisplayValue(''), '12-34 567');
    expect(onChangeText).toHaveBeenCalledWith('123456');
  });

  it('shows an error until the next digit, and again when there is a new one', () => {
    const steps: [string, Omit<PinInputProps, 'value'> & { value: string }, string | null][] = [
      ['six digits', { value: '123456' }, null],
      ['the server refuses', { value: '123456', errorText: 'Wrong' }, 'Wrong'],
      ['the caller clears the value', { value: '', errorText: 'Wrong' }, 'Wrong'],
      ['the first new digit', { value: '1', errorText: 'Wrong' }, null],
      ['the same error passed on', { value: '12', errorText: 'Wrong' }, null],
      ['another error', { value: '12', errorText: 'Expired' }, 'Expired'],
      ['typing on', { value: '123', errorText: 'Expired' }, null],
      ['the error switched on', { value: '123', errorText: 'Expired', error: true }, 'Expired'],
      ['disabled', { value: '123', errorText: 'Expired', error: true, disabled: true }, null],
    ];

    render(<PinInput value="" />, { wrapper: Application });
    for (const [step, props, shown] of steps) {
      screen.rerender(<PinInput {...props} />);
      const error = screen.queryByText(/Wrong|Expired/);
      expect([step, error?.props.children ?? null]).toEqual([step, shown]);
    }
  });

  it('shows an error that was there from the start', () => {
    render(<PinInput value="123456" errorText="Wrong" />, { wrapper: Application });
    expect(screen.getByText('Wrong')).toBeTruthy();
  });

  it('brings back the keyboard that the back button has hidden', () => {
    render(<PinInput value="1" onChangeText={jest.fn()} />, { wrapper: Application });
    const field = screen.UNSAFE_getByType(TextInput).instance;
    const calls: string[] = [];
    field.isFocused.mockReturnValue(true);
    field.blur.mockImplementation(() => calls.push('blur'));
    field.focus.mockImplementation(() => calls.push('focus'));

    fireEvent.press(screen.getByText('1', { includeHiddenElements: true }));
    expect(calls).toEqual(['blur', 'focus']);
  });
});
