import { fireEvent, screen } from '@testing-library/react-native';
import { pass } from './prepareScreenTests';

/** Types into the code sheet in front. Its cells and the sheet around them bear the same label. */
export async function typeSmsCode(code: string): Promise<void> {
  for (const cells of screen.getAllByLabelText('Please enter the OTP below.').slice(-1)) {
    fireEvent.changeText(cells, code);
  }
  await pass();
}
