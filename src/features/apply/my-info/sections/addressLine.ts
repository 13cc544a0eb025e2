import type { MyInfoAddress } from '../myInfoValues';

/** An address as the summary writes it. The register has some of them as lines only. */
export function addressLine(address: MyInfoAddress | undefined): string {
  if (!address) return '';
  const { line1, line2 = '', block = '', country = '' } = address;
  if (line1) return `${line1} ${line2}`.trim();

  const { floor, unit } = address;
  const orDash = (part: string | undefined) => part || '-';
  return [
    block,
    orDash(address.street),
    floor || unit ? `#${orDash(floor)}-${orDash(unit)}` : '-',
    orDash(address.building),
    country,
    `(${orDash(address.postal)})`,
  ].join(' ');
}
