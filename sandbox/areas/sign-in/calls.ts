/*
 * Signs customers in by password, with a code on top for those who use one, or by a secret that a
 * signed-in call gave out earlier. Each way in ends in startLogin, which adds a token to the
 * description of the customer. The secret and the push token are kept on the customer, where later
 * calls find them.
 */
import { randomUUID } from 'node:crypto';
import { Refusal } from '../../wire/answerCodes';
import type { Customer } from '../../world/Customer';
import { findByPhone } from '../../world/findCustomer';
import type { Area, Call } from '../Area';
import { describeCustomer, startLogin } from './startLogin';

export const signIn: Area = {
  open: {
    '/velk-service-auth/login/password': (call) => {
      const customer = findByPassword(call);
      if (!customer.signsInWithCode) return startLogin(call, customer);
      const sessionId = call.fields.optionalText('sessionId');
      // The first request gets a code and no token. The application then calls the same path again
      // with the password, this sessionId and the registerCode.
      if (!sessionId) {
        const sent = call.world.codes.send(customer, 'sign in');
        return { isNeedSMSOTP: 1, sessionId: sent.sessionId, otpPrefix: sent.otpPrefix };
      }
      // The result isn't looked at, so a wrong code stops the login only by an exception from
      // check.
      call.world.codes.check(sessionId, call.fields.text('registerCode'));
      return startLogin(call, customer);
    },
    '/velk-service-auth/login/withoutSecret': (call) => {
      const secret = call.fields.text('secretToken');
      const customer = call.world.customers.find(
        ({ biometricSecret }) => biometricSecret === secret,
      );
      if (!customer)
        throw new Refusal(11030130, {
          en: 'Please log in with your password.',
          zh: '请使用密码登录。',
        });
      return startLogin(call, customer);
    },
  },
  signedIn: {
    '/velk-service-auth/no-password/sign': (call) => {
      // Replaces the former secret, which no longer signs in anywhere.
      call.customer.biometricSecret = randomUUID();
      const { biometricSecret: secretToken } = call.customer;
      return { secretToken, ...startLogin(call, call.customer) };
    },
    '/velk-service-auth/login/out': ({ world, token }) => world.logins.end(token),
    '/velk-service-auth/userInfo/loginStatus': () => null,
    '/velk-service-auth/register/token': ({ world, customer, fields }) => {
      const pushToken = fields.text('fcmToken');
      // A phone hears of its present customer alone.
      for (const other of world.customers)
        if (other.pushToken === pushToken) other.pushToken = null;
      // Has to follow the loop, which also clears the customer's own token when it is the same
      // one.
      customer.pushToken = pushToken;
    },
    '/velk-service-user/customer/info': ({ customer }) => describeCustomer(customer),
    '/velk-service-auth/userInfo/update': ({ customer, fields }) => {
      if (fields.optionalText('defaultCurrency')) {
        customer.defaultCurrency = fields.currency('defaultCurrency');
      }
      return describeCustomer(customer);
    },
  },
};

function findByPassword({ world, fields }: Call): Customer {
  const customer = findByPhone(world, fields.phone());
  // An unknown number gives undefined here, which equals no text, so it gets the same answer as a
  // wrong password.
  if (customer?.password !== fields.text('password')) {
    throw new Refusal(11030010, {
      en: 'The phone number or the password is not correct.',
      zh: '手机号或密码不正确。',
    });
  }
  return customer;
}
