/** Applies for a loan through the application, which asks the customer for a code. */
const application = document.getElementById('application');
const submitted = document.getElementById('submitted');
const refusal = document.getElementById('refusal');
/**
 * The time in the id tells repeated requests apart; it comes after the payload, so it can't be
 * overwritten by it.
 */
const send = (type, payload) =>
  window.ReactNativeWebView.postMessage(
    JSON.stringify({ type, payload: { ...payload, requestId: `${type}-${Date.now()}` } }),
  );

application.addEventListener('submit', (event) => {
  event.preventDefault();
  refusal.textContent = '';
  const { amount, tenor, account } = application.elements;
  // Inputs give text, so the numbers are converted; the account stays text, which keeps leading
  // zeros.
  send('request', {
    method: 'post',
    path: '/velk-service-transaction/fundra/private/v1/loan/apply',
    data: {
      amount: Number(amount.value),
      tenor: Number(tenor.value),
      bankAccount: account.value,
    },
  });
});

document.getElementById('leave').addEventListener('click', () => send('closeWebview', {}));

// The application calls this with its answer. Code 0 swaps the form for the confirmation; any
// other leaves the form open with the reason.
window.__velkBridgeReceive = ({ code, msg }) => {
  const isDone = code === 0;
  application.hidden = isDone;
  submitted.hidden = !isDone;
  if (!isDone) refusal.textContent = msg;
};
