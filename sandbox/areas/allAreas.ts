import type { Area } from './Area';
import { accounts } from './accounts';
import { agreementCalls } from './agreements';
import { applicationStatus } from './applicationStatus';
import { cards } from './cards';
import { customerSettings } from './customerSettings';
import { home } from './home';
import { loginPassword } from './loginPassword';
import { messages } from './messages';
import { paymentPassword } from './paymentPassword';
import { phoneProof } from './phoneProof';
import { referenceData } from './referenceData';
import { shell } from './shell';
import { signIn } from './signIn';
import { verification } from './verification';

export const allAreas: Area[] = [
  shell,
  signIn,
  phoneProof,
  loginPassword,
  paymentPassword,
  referenceData,
  agreementCalls,
  cards,
  accounts,
  home,
  verification,
  customerSettings,
  messages,
  applicationStatus,
];
