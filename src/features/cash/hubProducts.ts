import { UserInfoService } from '@/engine/user/UserInfoService';

type ShownProducts = { userId: unknown; types: readonly string[] };

let shown: ShownProducts | undefined;

const currentUser = () => UserInfoService.getInstance().getUserInfo()?.userId;

/** Remembers, until the application ends, which products the cash hub showed when it last loaded. */
export function setHubProducts(types: readonly string[]): void {
  shown = { userId: currentUser(), types };
}

/** Nothing while the hub hasn't loaded for this customer. */
export function getHubProducts(): readonly string[] | undefined {
  return shown?.userId === currentUser() ? shown?.types : undefined;
}

/** Transfers are allowed as long as nobody knows better. */
export function isRemittoAllowed(): boolean {
  return getHubProducts()?.includes('remitto') ?? true;
}
