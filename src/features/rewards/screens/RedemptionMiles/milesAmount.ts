/** The amounts on offer; any other is typed. */
export const presetMiles = [5000, 10000, 15000, 20000, 25000, 30000] as const;

/** What is to be redeemed, and how it was chosen. */
export type MilesChoice = {
  /** The digits as they are sent. */
  amount: string;
  isCustom: boolean;
  isValid: boolean;
};

export const noMiles: MilesChoice = { amount: '', isCustom: false, isValid: true };

export function choosePreset(miles: number): MilesChoice {
  return { amount: String(miles), isCustom: false, isValid: true };
}

export function chooseCustom({ isValid }: MilesChoice): MilesChoice {
  return { amount: '', isCustom: true, isValid };
}

/** The field keeps what it holds when no whole number is typed, and the mistake shows all the same. */
export function typeMiles(choice: MilesChoice, typed: string, step: number): MilesChoice {
  const isTaken = !Number.isNaN(Number(typed)) && !typed.includes('.');
  const isValid = /^\d+$/.test(typed) && Number(typed) > 0 && Number(typed) % step === 0;
  return { ...choice, amount: isTaken ? typed : choice.amount, isValid };
}
