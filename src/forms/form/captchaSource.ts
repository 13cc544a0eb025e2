/** How the Base64 text of an image file begins, by the file's type. */
const signatures = { iVBOR: 'image/png', R0lGOD: 'image/gif' };

/** The address of a captcha image, which the server sends as an address or as a file's Base64 text. */
export function captchaSource(image: string): string {
  if (image.startsWith('data:')) return image;

  const known = Object.entries(signatures).find(([signature]) => image.startsWith(signature));
  return `data:${known?.[1] ?? 'image/jpeg'};base64,${image}`;
}
