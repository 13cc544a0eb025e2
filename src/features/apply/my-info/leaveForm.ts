import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { leaveScreen, navigationRef, routeHome } from '@/engine/navigation/navigationRef';
import { isUntold } from '@/services/requests/toldFailures';
import { CODE_REFUSALS } from '../flow/useConfirmedSave';

/** Back to where the applicant came from; a link may have opened the form above nothing. */
export function leaveForm(routeKey: string): void {
  if (navigationRef.canGoBack()) leaveScreen(routeKey);
  else routeHome();
}

/**
 * Whether the form is of use after this failure: the server wasn't reached, only the code of a text
 * message was wrong, or the reason is shown as a dialog, which may lead on by itself. Nor does it close
 * on an applicant who hasn't read why.
 */
export function staysAfter(failure: unknown): boolean {
  if (failure instanceof Error || isUntold(failure)) return true;
  const { code }: { code?: unknown } = Object(failure);
  const listed: unknown[] = Object.values(appConfigCache.get().newErrCode.strongCue ?? {}).flat();
  return listed.includes(code) || CODE_REFUSALS.includes(String(code));
}
