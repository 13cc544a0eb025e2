/*
 * Changes the password of a signed-in customer in two calls: the first sends a code to confirm the
 * change, the second takes the old password, a phone proof and the new password.
 */
import { Refusal } from '../../wire/answerCodes';
import type { Area } from '../Area';
import { phoneProofsOf } from '../phone-proof/PhoneProofs';
import { setPassword } from '../sign-in/setPassword';

/** The change of the login password by somebody who is signed in. */
export const loginPassword: Area = {
  signedIn: {
    '/velk-service-auth/password/verificationCode/phone/loggedInStatus': ({ world, customer }) => {
      const { sessionId, otpPrefix, resendIntervalSeconds } = world.codes.send(
        customer,
        'change the password',
      );
      const { areaCode, phoneNumber } = customer;
      return { areaCode, phoneNumber, sessionId, otpPrefix, resendIntervalSeconds };
    },
    '/velk-service-auth/password/update': ({ world, customer, fields }) => {
      // Comes first, so a wrong old password is refused before the phone proof is used.
      if (fields.text('oldPassword') !== customer.password) {
        throw new Refusal(11030160, {
          en: 'The original password is not correct.',
          zh: '原密码不正确。',
        });
      }
      // Has to precede setPassword: if it throws, the old password stays.
      phoneProofsOf(world).use(customer, fields.text('checkCredentials'));
      setPassword(world, customer, fields.text('newPassword'));
    },
  },
};
