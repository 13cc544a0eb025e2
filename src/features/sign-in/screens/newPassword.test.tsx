/*
 * Takes the three screens that set a password through the same steps. Two different entries must
 * send nothing, and a refused request must leave the screen, the token and the button as they
 * were. The table holds how each screen is opened, the path that it calls and the body that it
 * must send. The last test covers success, where the change and the reset end differently.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { TokenService } from '@/engine/session/TokenService';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { answer, refuse, server } = prepareScreenTests();

const phone = { areaCode: '+65', phoneNumber: '81234567' };
const proof = { ...phone, checkCredentials: 'proof' };
const PASSWORD = 'Abcdefgh123!';

/** The screens that set a password, each with the call that it ends in. */
const screens = {
  SetPassword: {
    open: () => openScreen('SetPassword', proof, [{ name: 'Login' }]),
    path: '/velk-service-auth/register',
    sent: { ...proof, password: PASSWORD },
  },
  ResetPassword: {
    // Two screens lie below this one, so the way back to Login after a reset has to pass over
    // ForgotPassword as well.
    open: () =>
      openScreen('ResetPassword', { ...proof, captcha: '12' }, [
        { name: 'Login' },
        { name: 'ForgotPassword' },
      ]),
    path: '/password/reset',
    sent: { ...proof, captcha: '12', newPassword: PASSWORD },
  },
  ModifyLoginPassword: {
    open: () => openScreen('ModifyLoginPassword', { checkCredentials: 'proof' }),
    path: '/password/update',
    sent: { checkCredentials: 'proof', oldPassword: PASSWORD, newPassword: PASSWORD },
  },
};
type Name = keyof typeof screens;

/** The last field takes the confirmation; all others take the password. */
async function fillIn(confirmation: string) {
  // ModifyLoginPassword asks for the old password too. It gets the same text as the new one, which
  // is why its expected body holds PASSWORD twice.
  const fields = screen.getAllByPlaceholderText(/password/);
  for (const field of fields) {
    fireEvent.changeText(field, field === fields.at(-1) ? confirmation : PASSWORD);
  }
  await pass();
}

it.each(Object.keys(screens) as Name[])(
  '"%s" takes no two different passwords, and a refusal for no success',
  async (name) => {
    const { open, path, sent } = screens[name];
    await TokenService.getInstance().setToken('old');
    await open();
    // The confirmation becomes "Abcdefgh123!?", one character longer than the password.
    await fillIn(`${PASSWORD}?`);
    await press('Confirm');
    expect(server.calls).toHaveLength(0);

    await fillIn(PASSWORD);
    await press('Confirm');
    // The helper gives back what the request carried, so this line checks the body and refuses the
    // request at once.
    expect(await refuse(path)).toEqual(sent);
    expect(screen.queryByText(/success/)).toBeNull();
    expect(frontRoute()?.name).toBe(name);
    expect(TokenService.getInstance().getTokenCache()).toBe('old');
    expect(screen.getByRole('button', { name: 'Confirm', busy: false })).toBeEnabled();
  },
);

it('a password change ends the login, a reset leads back to the sign-in', async () => {
  await TokenService.getInstance().setToken('old');
  await screens.ModifyLoginPassword.open();
  await fillIn(PASSWORD);
  await press('Confirm');
  await answer('/password/update');
  // getByText throws when nothing matches, so it needs no expect.
  screen.getByText(/success/);
  expect(TokenService.getInstance().getTokenCache()).toBeNull();
  // The first screen is taken down so that the queries below look at the reset alone.
  screen.unmount();

  await screens.ResetPassword.open();
  await fillIn(PASSWORD);
  await press('Confirm');
  await answer('/password/reset');
  screen.getByText(/success/);
  expect(frontRoute()?.name).toBe('Login');
});
