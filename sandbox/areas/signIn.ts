/*
 * Signs customers in by password, by password and code, or by a stored secret, and serves the
 * calls about the login itself. A successful sign-in goes through startLogin, whose answer joins a
 * token with the customer's description. The customers are looked up in the data of the world, and
 * handlers write the secret and the push token straight onto them.
 */
import { randomUUID } from 'node:crypto';
import type { Customer } from '../data/Customer';
import { maskNumber } from '../data/maskNumber';
import { Refusal } from '../wire/answerCodes';
import type { Area, Call } from './Area';
import { findByPhone, readPhone } from './customerPhone';

export const signIn: Area = {
  open: {
    '/velk-service-auth/login/password': (call) => {
      const customer = findByPassword(call);
      // The password has been checked by now, so a code is sent only to somebody who knows it.
      if (!customer.signsInWithCode) return startLogin(call, customer);
      const sessionId = call.fields.optionalText('sessionId');
      // Without a sessionId the answer asks for the code and holds no token; the second request
      // repeats the password and brings sessionId and registerCode.
      if (!sessionId) {
        const sent = call.world.codes.send(customer, 'sign in');
        return { isNeedSMSOTP: 1, sessionId: sent.sessionId, otpPrefix: sent.otpPrefix };
      }
      // A wrong code has to throw here, because the next line starts the login whatever check
      // returns.
      call.world.codes.check(sessionId, call.fields.text('registerCode'));
      return startLogin(call, customer);
    },
    '/velk-service-auth/login/withoutSecret': (call) => {
      const secret = call.fields.text('secretToken');
      // A customer who never asked for a secret has none to compare, so the search finds only
      // those who signed in before.
      const customer = call.world.data.customers.find(
        ({ biometricSecret }) => biometricSecret === secret,
      );
      if (!customer) throw new Refusal(11030130, 'Please sign in with your password.');
      return startLogin(call, customer);
    },
  },
  signedIn: {
    '/velk-service-auth/no-password/sign': (call) => {
      // Each call makes a new secret, so the one given out before stops working. The answer also
      // carries a new token.
      call.customer.biometricSecret = randomUUID();
      const { biometricSecret: secretToken } = call.customer;
      return { secretToken, ...startLogin(call, call.customer) };
    },
    '/velk-service-auth/login/out': ({ world, token }) => world.logins.end(token),
    '/velk-service-auth/userInfo/loginStatus': () => null,
    '/velk-service-auth/register/token': ({ customer, fields }) => {
      customer.pushToken = fields.text('fcmToken');
    },
    '/velk-service-user/customer/info': ({ customer }) => describeCustomer(customer),
  },
};

function findByPassword({ world, fields }: Call): Customer {
  const customer = findByPhone(world, readPhone(fields));
  // The optional chaining lets a missing customer fail the comparison too, so both cases share one
  // refusal and the customer returned below exists.
  if (customer?.password !== fields.text('password')) {
    throw new Refusal(11030010, 'The phone number or the password is not correct.');
  }
  return customer;
}

export function startLogin({ world }: Call, customer: Customer) {
  return { token: world.logins.start(customer.userId), ...describeCustomer(customer) };
}

/**
 * Flags go out as 1 or 0, and the phone number both in Base64 and masked.
 */
export function describeCustomer(customer: Customer) {
  return {
    userId: customer.userId,
    username: customer.username,
    areaCode: customer.areaCode,
    phoneNumber: Buffer.from(customer.phoneNumber).toString('base64'),
    displayPhoneNumber: maskNumber(customer.phoneNumber),
    address: customer.address,
    birthDate: customer.birthDate,
    idNo: customer.idNumber,
    idType: 'I',
    nationality: customer.nationality,
    authorizedStatus: customer.verified ? 1 : 0,
    defaultCurrency: customer.defaultCurrency,
    multiCurrencyFlag: customer.multiCurrency ? 1 : 0,
  };
}
