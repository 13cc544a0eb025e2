import { fireEvent, screen } from '@testing-library/react-native';
import { pass } from './prepareScreenTests';

/** Types into the code sheet in front. Its cells and the sheet around them bear the same label. */
export function typeCode(code = '123456'): void {
  for (const cells of screen.getAllByLabelText('Please enter the OTP below.').slice(-1)) {
    fireEvent.changeText(cells, code);
  }
}

export async function typeSmsCode(code: string): Promise<void> {
  typeCode(code);
  await pass();
}
