import { fireEvent, screen } from '@testing-library/react-native';
import { type Tap, typeInto } from './visit';

/** On the page for it, whose title reads like the button. */
export const signInByPassword: Tap[] = [
  typeInto('Enter your mobile phone no.', '81234567'),
  typeInto('Please enter your password', 'Secret#2026'),
  () => fireEvent.press(screen.getByRole('button', { name: 'Login' })),
];

let returns = 0;

/** The server takes each return from the national sign-on only once. */
export function returnFromSignOn(): { code: string } {
  returns += 1;
  return { code: String(returns) };
}
