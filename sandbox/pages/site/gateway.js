/** What the pages of payment gateways share. Each ends at an address that the application knows. */
const find = (id) => document.getElementById(id);
const query = new URLSearchParams(location.search);

/** The gateway, and the name under which its addresses carry the order. */
const { gateway, reference } = document.currentScript.dataset;

/** The site with the pages made for the application has a host name of its own. */
const site = location.origin.replace('//localhost', '//www.localhost');

const leave = (type) => {
  const end = new URLSearchParams({ type, [reference]: query.get(reference) ?? '', language });
  location.assign(`${site}/h5/${gateway}?${end}`);
};
const endOrder = async (end) => {
  const order = encodeURIComponent(query.get(reference) ?? '');
  await fetch(`/gateway/orders/${order}/${end}`, { method: 'POST' });
  // Only a payment that succeeded has an outcome to show.
  leave(end === 'paid' ? '1' : '0');
};

find('pay')?.addEventListener('click', () => endOrder('paid'));
find('fail')?.addEventListener('click', () => endOrder('failed'));
find('back')?.addEventListener('click', () => leave('0'));
