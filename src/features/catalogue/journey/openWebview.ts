import { routeReplace } from '@/engine/navigation/navigationRef';
import { withoutQuery } from '@/engine/utilities/withoutQuery';
import { openSignOnBrowser } from '@/platform/signOnBrowser';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { readSignOnCallback } from '@/services/sign-on/signOnCallback';
import { appliedCardNames } from '@/tracking/applicationParams';
import { trackAppSignup } from '@/tracking/trackAppSignup';
import { trackCardApplication } from '@/tracking/trackCardApplication';

const apply_method = 'singpass';

/**
 * Sends the applicant to the national sign-on, and on to the form when they come back having agreed.
 * Otherwise they stay where they were, and may try again.
 */
export async function openWebview(address: string): Promise<void> {
  try {
    const { type, url } = await forSameCustomer(openSignOnBrowser(address));
    // The query holds the code that opens the applicant's data.
    console.info('openWebview-then', { type, url: url && withoutQuery(url) });
    if (type !== 'success') {
      reportFailure(`webview_${type}`);
      return;
    }
    const callback = readSignOnCallback(url);
    if ('error' in callback) {
      reportFailure(callback.error ?? 'callback_error');
      return;
    }
    trackAppSignup('singpassComplete', { apply_method, card_name: appliedCardNames() });
    routeReplace('MyInfoForm', callback);
  } catch (failure) {
    console.error('openWebview-err', failure);
    reportFailure(String(Object(failure).code ?? 'unknown'));
  }
}

function reportFailure(error_code: string): void {
  const card_name = appliedCardNames();
  const params = { apply_method, result: 'failed', error_code, card_name };
  trackCardApplication('singpassAuthComplete', params);
}
