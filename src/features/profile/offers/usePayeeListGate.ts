import { routeNavigate } from '@/engine/navigation/navigationRef';
import { LS } from '@/engine/utilities';
import { useRequireKycAndCard } from '@/hooks';

/** Gives the function that opens the payees, or first the guide to transfers until it was read. */
export function usePayeeListGate(): () => void {
  const requireKycAndCard = useRequireKycAndCard();
  return () => requireKycAndCard(openPayeeList);
}

async function openPayeeList(): Promise<void> {
  const hasReadGuide = await LS.get('remittoGuide');
  routeNavigate(hasReadGuide ? 'Remitto' : 'RemittoGuide');
}
