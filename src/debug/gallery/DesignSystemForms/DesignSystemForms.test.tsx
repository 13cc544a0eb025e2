/*
 * Runs the form page and compares the printed values before and after typing and ticking.
 */
import { screen } from '@testing-library/react-native';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { DesignSystemForms } from './DesignSystemForms';

prepareScreenTests();

const storedValues = () => screen.getAllByText(/^当前值/).map(({ props }) => props.children);

test('shows what the fields store, and words a missing value by the error label', async () => {
  await openAlone(DesignSystemForms);
  // In page order: the field that strips spaces, the checkbox, the reversed checkbox.
  expect(storedValues()).toEqual(['当前值：""', '当前值："N"', '当前值："Y"']);

  await fill(/^try typing/, 'foo bar');
  await press('I agree to the terms');
  await press(/^I do NOT want/);
  // The reversed checkbox goes from "Y" to "N" when ticked.
  expect(storedValues()).toEqual(['当前值："foobar"', '当前值："Y"', '当前值："N"']);

  await press('触发必填校验');
  screen.getByText('Please enter the phone number');
});
