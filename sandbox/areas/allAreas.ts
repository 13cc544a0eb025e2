import type { Area } from './Area';
import { account } from './account/calls';
import { addressLookup } from './address-lookup/calls';
import { agreementCalls } from './agreements/calls';
import { applicationForms } from './application-forms/calls';
import { applications } from './applications/calls';
import { approvals } from './approvals/calls';
import { cardBinding } from './card-binding/calls';
import { cardServicing } from './card-servicing/calls';
import { cards } from './cards/calls';
import { catalogue } from './catalogue/calls';
import { customerSettings } from './customer-settings/calls';
import { gateways } from './gateways/calls';
import { home } from './home/calls';
import { instalments } from './instalments/calls';
import { invitations } from './invitations/calls';
import { loans } from './loans/calls';
import { loginPassword } from './login-password/calls';
import { messages } from './messages/calls';
import { pay } from './pay/calls';
import { paymentCodes } from './payment-codes/calls';
import { paymentPassword } from './payment-password/calls';
import { payNow } from './paynow/calls';
import { phoneProof } from './phone-proof/calls';
import { phoneWallet } from './phone-wallet/calls';
import { premium } from './premium/calls';
import { referenceData } from './reference-data/calls';
import { rewards } from './rewards/calls';
import { shell } from './shell/calls';
import { signIn } from './sign-in/calls';
import { transfers } from './transfers/calls';
import { uploads } from './uploads/calls';
import { verification } from './verification/calls';
import { wallets } from './wallets/calls';

/**
 * Every folder beside this file, each with the calls that it answers; the terminal names the folder
 * behind each call. A new one is made like `messages/`:
 *
 * - `records.ts` says what the server remembers of a customer and gives it by one function,
 *   `messagesOf(customer)`. Other areas and the journeys use it too: what one call changes, the next
 *   one shows. `cards/records.ts` and `account/records.ts` have most of what others need.
 * - `demoData.ts` is what the demo customers find there; a further record goes nowhere else.
 * - `calls.ts` answers the calls, in the customer's language, and stands in the list below. Paths are
 *   written out as the terminal tells them, so that a search for one finds its answer.
 *
 * What a customer is asked for before a call acts is shared: `world.codes` sends text messages,
 * `world.challenges` guards a call with one, `world.push` notifies the phone.
 */
export const allAreas: Readonly<Record<string, Area>> = {
  account,
  'address-lookup': addressLookup,
  agreements: agreementCalls,
  'application-forms': applicationForms,
  applications,
  approvals,
  'card-binding': cardBinding,
  'card-servicing': cardServicing,
  cards,
  catalogue,
  'customer-settings': customerSettings,
  gateways,
  home,
  instalments,
  invitations,
  loans,
  'login-password': loginPassword,
  messages,
  pay,
  'payment-codes': paymentCodes,
  'payment-password': paymentPassword,
  paynow: payNow,
  'phone-proof': phoneProof,
  'phone-wallet': phoneWallet,
  premium,
  'reference-data': referenceData,
  rewards,
  shell,
  'sign-in': signIn,
  transfers,
  uploads,
  verification,
  wallets,
};
