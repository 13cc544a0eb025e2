/*
 * Tests the keyboard and display blocks of the PinInput gallery through what a user can press. A
 * block is opened alone, its chips are pressed in order by their current labels, and the state is
 * read from the line of text the block prints.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { DisplayBlock } from './DisplayBlock';
import { KeyboardBlock } from './KeyboardBlock';

prepareScreenTests();

/**
 * Finds the line by its start and returns its children, so the exact comparisons rely on the line
 * being one string.
 */
const readout = () => screen.getByText(/^value=/).props.children;

// Filling comes first so that changing the length from 6 to 4 has something to empty. Typing 7
// then turns the error off, and filling again gives four digits.
it('fills as many cells as there are, empties them with their number, and types errors away', async () => {
  await openAlone(KeyboardBlock);
  for (const name of ['填满', 'length: 6', 'Error: off']) await press(name);
  expect(readout()).toBe('value="" length=4 mask=false error=text disabled=false');
  fireEvent.changeText(screen.UNSAFE_getByType(TextInput), '7');
  expect(readout()).toBe('value="7" length=4 mask=false error=off disabled=false');
  await press('填满');
  expect(readout()).toMatch(/^value="1234" /);
});

// The seventh digit is dropped, so ⌫ leaves 12345 and not 123456. The error then switched on lasts
// until 0 is added.
it('takes digits from outside until the cells are full, and ends the error with the next one', async () => {
  await openAlone(DisplayBlock);
  for (const name of [...'1234567', '⌫', 'Error: off']) await press(name);
  expect(readout()).toBe('value="12345" active=true error=true disabled=false');
  await press('0');
  expect(readout()).toBe('value="123450" active=true error=false disabled=false');
});
