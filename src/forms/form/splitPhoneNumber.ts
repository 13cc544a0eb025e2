/**
 * The parts of a stored phone number, "+65 81234567". Whatever has another form than that counts as
 * a number of the usual area.
 */
export function splitPhoneNumber(phoneNumber: string | null | undefined, usualArea: string) {
  const parts = phoneNumber ? phoneNumber.split(' ') : [];
  const [first, second] = parts;
  return {
    areaCode: (parts.length === 2 && first) || usualArea,
    number: second || first || undefined,
  };
}
