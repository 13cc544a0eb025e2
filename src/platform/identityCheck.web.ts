/*
 * In a browser, asks one dialog how the identity check went and turns the answer into a result:
 * fixed personal details on confirming, code 1000 on declining. Outside the sandbox build it only
 * reports an error.
 */
import type * as phone from './identityCheck';
import { isSandboxBuild } from './sandboxBuild';
import { phoneText, showStandInDialog } from './standInDialog';

/** No vendor checks a person in a browser; in the sandbox build a dialog decides how it went. */
export const startIdentityCheck: typeof phone.startIdentityCheck = (
  token,
  _datacenter,
  { onResult, onError },
) => {
  if (!isSandboxBuild) {
    // The caller hears this before it has received the function that cancels.
    onError();
    return () => {};
  }

  let isWanted = true;
  void showStandInDialog({
    title: phoneText('Identity check', '身份验证'),
    subtitle: phoneText(
      'Stands in for the photos of the passport and the face.',
      '代替拍摄护照和自拍的步骤。',
    ),
    confirmText: phoneText('Verify', '通过验证'),
  }).then((isVerified) => {
    // Cancelling leaves the dialog open, so an answer may still come and is dropped here.
    if (!isWanted) return;
    if (isVerified) onResult({ code: '0000', data: verifiedData(token) });
    else {
      const message = phoneText('The identity check was cancelled.', '身份验证已取消。');
      onResult({ code: '1000', message });
    }
  });
  return () => {
    isWanted = false;
  };
};

/**
 * Both ids derive from the token: abc gives account-abc and workflow-abc.
 */
const verifiedData = (token: string): phone.IdentityCheckData => ({
  accountId: `account-${token}`,
  workflowExecutionId: `workflow-${token}`,
  isSuccess: '1',
  idResult: {
    firstName: 'JIA HUI',
    lastName: 'TAN',
    gender: 'F',
    dateOfBirth: '1992-04-18',
    nationality: 'CHN',
    documentNumber: 'E12345678',
    expiryDate: '2031-08-30',
  },
  faceResult: { similarity: 'MATCH' },
});
