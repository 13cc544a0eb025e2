import type { Area } from '../Area';

/** The code by text message that a call may ask for before it acts. */
export const verification: Area = {
  signedIn: {
    '/velk-service-user/challenge/private/v1/sendOtp': ({ world, customer, fields }) =>
      world.challenges.sendCode(fields.text('challengeId'), customer),
    '/velk-service-user/challenge/private/v1/verifyOtp': ({ world, customer, fields }) =>
      world.challenges.verifyCode(
        fields.text('challengeId'),
        customer,
        fields.text('sessionId'),
        fields.text('otpCode'),
      ),
  },
};
