type DeclarationForm = {
  pdpaFlag?: unknown;
  marlowFlag?: unknown;
};

/** How many agreements the declaration step asks for; the retail partner's membership adds one. */
export function countRequiredAgreements(withMarlow: boolean): 3 | 4 {
  return withMarlow ? 4 : 3;
}

export function isDeclarationChecked(form: DeclarationForm, needMarlow?: boolean | null): boolean {
  const isMarlowAsked = needMarlow ?? form.marlowFlag != null;
  return form.pdpaFlag === 'Y' && (!isMarlowAsked || form.marlowFlag === 'Y');
}
