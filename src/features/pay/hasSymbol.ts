/** Whether payers know the currency by its symbol; amounts in others show its code. */
export const hasSymbol = (currency: string | undefined) => currency === 'SGD' || currency === 'USD';
