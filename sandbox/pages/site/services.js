/**
 * Talks to the application around the page, with one button for each kind of message. What the
 * application says to it is written below the buttons.
 */
const replies = document.getElementById('replies');
/**
 * Adds a line and keeps the earlier ones, so the replies stay in the order of their arrival.
 */
const write = (text) => {
  replies.append(Object.assign(document.createElement('div'), { textContent: text }));
};

/**
 * Each key is the data-call of a button in the page, so a button needs an entry here. The type
 * tells the application what to do, and the payload holds what that type needs.
 */
const calls = {
  loan: {
    type: 'request',
    payload: {
      method: 'post',
      path: '/velk-service-transaction/fundra/private/v1/loan/apply',
      data: { amount: 5000, tenor: 12 },
    },
  },
  payees: {
    type: 'request',
    payload: { method: 'post', path: '/velk-service-user/customer/payeeAccountInfo/myList' },
  },
  activate: {
    type: 'activateCard',
    payload: { cardNoNotDecrypt: btoa('card:5004'), activateType: 2, context: 'generic' },
  },
  agree: {
    type: 'agreementConsent',
    payload: {
      action: 'confirm',
      agreed: true,
      agreementId: 'terms-2026',
      agreementType: 'TERMS',
      agreementVersion: '2026.1',
    },
  },
  policy: {
    type: 'navigate',
    payload: { route: 'AgreementDetail', params: { agreementId: 'privacy-2026' }, closeWeb: true },
  },
  title: { type: 'setTitle', payload: { title: 'My services' } },
  track: { type: 'track', payload: { event: 'services_visit', params: { page: 'services' } } },
  close: { type: 'closeWebview', payload: {} },
};

/**
 * Numbers the messages across all buttons. Two buttons send the type "request", so the type alone
 * couldn't tell their replies apart.
 */
let callCount = 0;

for (const button of document.querySelectorAll('[data-call]')) {
  button.addEventListener('click', () => {
    const { type, payload } = calls[button.dataset.call];
    callCount += 1;
    // Clicking the loan and then the payees gives "request-1" and "request-2".
    const requestId = `${type}-${callCount}`;
    window.ReactNativeWebView.postMessage(
      JSON.stringify({ type, payload: { ...payload, requestId } }),
    );
  });
}

// The application calls this by its name on the window. The requestId shows which click a reply
// belongs to, as replies may come in another order.
window.__velkBridgeReceive = ({ requestId, code, msg, data }) => {
  write(`${requestId}: ${code} ${msg} ${JSON.stringify(data)}`);
};

// Written once on loading; where the application put no bridge into the page, it reads "Offered:
// nothing".
write(`Offered: ${window.__velkBridge?.support.types.join(', ') ?? 'nothing'}`);
