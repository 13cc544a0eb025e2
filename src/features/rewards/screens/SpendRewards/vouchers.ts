import type { BenefitVoucher } from '../../api';

/** Vouchers without a place come first; those of one place keep the server's order. */
export function inOrder(vouchers: readonly BenefitVoucher[]): BenefitVoucher[] {
  return [...vouchers].sort((one, other) => (one.sort ?? 0) - (other.sort ?? 0));
}

/** The address of a voucher's picture, which may lie on the static-content server. */
export function pictureAddress(
  iconPath: string | undefined,
  staticUrl: string,
): string | undefined {
  if (!iconPath) return undefined;
  if (iconPath.startsWith('http')) return iconPath;
  return `${staticUrl}${iconPath.startsWith('/') ? '' : '/'}${iconPath}`;
}
