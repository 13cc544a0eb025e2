import type { MessageKey } from '@/i18n/locales';

/** What the pad is opened for. */
export type PadType = 'sign' | 'set' | 'pwdModify' | 'idModify' | 'bioModify';

/** What a password that may stand sets off where it isn't just kept for the next step. */
export type PadTask =
  'enableBiometricPay' | 'proveCurrent' | 'sendCode' | 'changeByPassword' | 'changeByBiometrics';

type PadStep = {
  asksFor: 'current' | 'new' | 'confirmation';
  heading: MessageKey;
  subtitle: MessageKey;
  task?: PadTask;
};

export type Pad = {
  type: PadType;
  /** The passwords accepted so far. Their number is the step. */
  entries: readonly string[];
  /** The last password was refused: the cells show it until the next digit. */
  isMismatch: boolean;
  /** How often the current password was wrong in a row. */
  wrongAttempts: number;
  /** A task is running. The digits that it works with stay as they are. */
  isBusy: boolean;
};

type PadEventData = {
  opened: { type: PadType };
  digitTyped: object;
  passwordTyped: { password: string };
  currentProven: { password: string };
  currentRefused: object;
  /** Nobody has said whether the password is right: it is typed anew, and counts for nothing. */
  passwordNotJudged: object;
  /** The task came to nothing; the digits stay for another try. */
  taskStopped: object;
  backPressed: object;
};
type PadEventName = keyof PadEventData;

export type PadEvent<Name extends PadEventName = PadEventName> = {
  [Each in Name]: { name: Each } & PadEventData[Each];
}[Name];

/** What the screen has to do about an event. */
export type PadOrder =
  | { name: 'clearField'; notice?: MessageKey }
  | { name: 'run'; task: PadTask; password: string }
  | { name: 'offerReset' }
  | { name: 'leave' };

type Reaction = { pad: Pad; order?: PadOrder };

const ATTEMPTS = 3;

const chooseChanged = {
  asksFor: 'new',
  heading: 'pay_verify_modify_pwd_tip',
  subtitle: 'pay_verify_set_pwd_tip1',
} as const satisfies PadStep;

const confirm = {
  asksFor: 'confirmation',
  heading: 'pay_verify_affirm_pwd_tip',
  subtitle: 'pay_verify_affirm_pwd_tip1',
} as const satisfies PadStep;

const confirmBriefly = { ...confirm, subtitle: 'pay_verify_affirm_pwd_tip' } as const;

/** The steps of each journey. */
const journeys: Readonly<Record<PadType, readonly [PadStep, ...PadStep[]]>> = {
  sign: [
    {
      asksFor: 'current',
      heading: 'pay_verify_pwd',
      subtitle: 'pay_verify_pwd_tip',
      task: 'enableBiometricPay',
    },
  ],
  set: [
    {
      asksFor: 'new',
      heading: 'pay_verify_set_pwd_tip',
      subtitle: 'pay_verify_set_pwd_tip1',
    },
    { ...confirm, task: 'sendCode' },
  ],
  pwdModify: [
    {
      asksFor: 'current',
      heading: 'pay_verify_pwd',
      subtitle: 'pay_verify_pwd_tip1',
      task: 'proveCurrent',
    },
    chooseChanged,
    { ...confirmBriefly, task: 'changeByPassword' },
  ],
  idModify: [chooseChanged, { ...confirm, task: 'sendCode' }],
  bioModify: [chooseChanged, { ...confirmBriefly, task: 'changeByBiometrics' }],
};

/** A link may open the pad with any text. */
export function readPadType(type: PadType | undefined): PadType {
  return type && Object.hasOwn(journeys, type) ? type : 'sign';
}

export function openPad(type: PadType): Pad {
  return { type, entries: [], isMismatch: false, wrongAttempts: 0, isBusy: false };
}

export function padStep({ type, entries }: Pad): PadStep {
  const [first] = journeys[type];
  return journeys[type][entries.length] ?? first;
}

const transitions: {
  [Name in PadEventName]: (pad: Pad, event: PadEvent<Name>) => Reaction;
} = {
  /** The journey may change under the open pad, which then goes on with what it was told. */
  opened: (pad, { type }) => ({
    pad: { ...openPad(type), entries: pad.entries.slice(0, journeys[type].length - 1) },
  }),

  digitTyped: (pad) => ({ pad: { ...pad, isMismatch: false } }),

  passwordTyped: (pad, { password }) => {
    if (pad.isBusy) return { pad };
    const refusal = refuse(pad, password);
    if (refusal) return refusal;

    const { task } = padStep(pad);
    if (!task) return accept(pad, password);
    return { pad: { ...pad, isBusy: true }, order: { name: 'run', task, password } };
  },

  currentProven: (pad, { password }) =>
    padStep(pad).asksFor === 'current' ? accept(pad, password) : { pad },

  currentRefused: (pad) => {
    if (padStep(pad).asksFor !== 'current') return { pad };
    const wrongAttempts = Math.min(pad.wrongAttempts + 1, ATTEMPTS);
    return {
      pad: { ...pad, isBusy: false, isMismatch: pad.type === 'pwdModify', wrongAttempts },
      order: { name: wrongAttempts === ATTEMPTS ? 'offerReset' : 'clearField' },
    };
  },

  passwordNotJudged: (pad) => ({
    pad: { ...pad, isBusy: false },
    order: { name: 'clearField' },
  }),

  taskStopped: (pad) => ({ pad: { ...pad, isBusy: false } }),

  backPressed: (pad) => {
    // Entries that a running task works with can't be taken back one by one.
    if (pad.entries.length === 0 || pad.isBusy) return { pad, order: { name: 'leave' } };
    return {
      pad: { ...openPad(pad.type), entries: pad.entries.slice(0, -1) },
      order: { name: 'clearField' },
    };
  },
};

/** The one way in which a pad changes. */
export function respond<Name extends PadEventName>(pad: Pad, event: PadEvent<Name>): Reaction {
  return transitions[event.name](pad, event);
}

function refuse(pad: Pad, password: string): Reaction | undefined {
  const { asksFor } = padStep(pad);
  if (pad.type === 'pwdModify' && password === pad.entries[0]) {
    return { pad, order: { name: 'clearField', notice: 'pay_verify_pwd_tip3' } };
  }
  if (asksFor === 'confirmation' && password !== pad.entries.at(-1)) {
    return {
      pad: { ...pad, isMismatch: true },
      order: { name: 'clearField', notice: 'pwd_not_match_tip' },
    };
  }
  return undefined;
}

function accept(pad: Pad, password: string): Reaction {
  return {
    pad: { ...openPad(pad.type), entries: [...pad.entries, password] },
    order: { name: 'clearField' },
  };
}
