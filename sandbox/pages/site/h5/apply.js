/** The card that the address names, what the customer decides about it, and the button to apply. */
const query = new URLSearchParams(location.search);
const say = (en, zh) => (language === 'zh' ? zh : en);
const section = document.getElementById('card');

/**
 * Sets properties of the DOM object, not attributes, so "checked" takes a boolean. Children may be
 * elements or plain strings, which become text.
 */
const element = (name, properties = {}, ...children) => {
  const created = Object.assign(document.createElement(name), properties);
  created.append(...children);
  return created;
};

const picture = (path) => element('img', { src: `/velk-public/app/rn${path}`, alt: '' });

/** What a purchase earns, and what it does once S$600 are spent in a billing cycle. */
const rates = {
  CASHBACK: ['1%', '8%'],
  MORVEX_CASHBACK: ['2%', '10%'],
  MILES: ['1.2', '2.4'],
};

/**
 * Gives a list, so that the caller can spread it: a card whose rewards have no rates adds nothing
 * to the page.
 */
function earningsOf({ rewards }) {
  if (!rates[rewards]) return [];
  const [basic, accelerated] = rates[rewards];
  const row = (name, rate) => element('div', {}, element('dt', {}, name), element('dd', {}, rate));
  const name =
    rewards === 'MILES' ? say('Miles per S$1', '每消费S$1的里程') : say('Cashback', '返现');
  const threshold = say('From S$600 in a billing cycle', '账单周期内消费满S$600');
  return [element('dl', {}, row(name, basic), row(threshold, accelerated))];
}

/** A choice of one; the value of its radio is posted under the name. */
const choice = (name, options) =>
  element(
    'fieldset',
    {},
    ...options.map(([value, ...label], index) =>
      element(
        'label',
        {},
        element('input', { type: 'radio', name, value, checked: index === 0 }),
        ...label,
      ),
    ),
  );

const field = (name, label) => element('label', {}, label, element('input', { name }));

/**
 * Asks for one kind of decision at most: a card with faces to choose from is asked for the face,
 * even if it also has a segment or a membership. The names of the inputs become the keys of the
 * posted message.
 */
function decisionsOf({ faces, asksSegment, asksMembership }) {
  if (faces) {
    return [
      choice(
        'selCardFaceCode',
        faces.map(({ code, image }) => [code, picture(image)]),
      ),
    ];
  }
  if (asksSegment) {
    return [
      choice('segmentType', [
        ['DRIVER', say('I drive', '我是司机')],
        ['PASSENGER', say('I ride', '我是乘客')],
      ]),
    ];
  }
  if (!asksMembership) return [];
  return [
    element('h2', {}, say('Your miles account', '您的里程账户')),
    field('family', say('Family name', '姓')),
    field('given', say('Given name', '名')),
    field('accountNumber', say('Membership no.', '会员号码')),
  ];
}

/** On a phone or in the browser's web view: the application listens for what its pages post. */
function apply(card, form) {
  // Fields left empty are dropped, so the application gets no key for them.
  const decisions = Object.fromEntries([...new FormData(form)].filter(([, value]) => value));
  // Takes over what the address carries, if it isn't empty: "?staff_id=7&location=" gives only
  // staff_id.
  const handedOn = ['staff_id', 'location', 'h5Source'].flatMap((name) =>
    query.get(name) ? [[name, query.get(name)]] : [],
  );
  // For other cards this is a falsy value, and spreading that below adds nothing.
  const consent = card.asksSegment && {
    agreementType: 'TERMS',
    agreementVersion: '2026.1',
    agreed: true,
  };
  const message = { productId: card.productId, ...Object.fromEntries(handedOn), ...decisions };
  // In a plain browser there is no such object, and the click does nothing.
  window.ReactNativeWebView?.postMessage(JSON.stringify({ ...message, ...consent }));
}

fetch('/site/h5/products.json')
  .then((answer) => answer.json())
  .then((cards) => {
    // The address holds text and the list may hold numbers, so both are compared as text. Without
    // a productId the address gives null, which equals no card.
    const card = cards.find(({ productId }) => String(productId) === query.get('productId'));
    if (!card) {
      section.append(say('This card is no longer offered.', '该卡片已停止申请。'));
      return;
    }
    // The decisions lie inside the form, as FormData reads only the inputs that belong to it.
    const form = element('form', {}, ...decisionsOf(card));
    const button = element('button', { type: 'submit' }, say('Apply for this card', '申请此卡'));
    form.append(button);
    form.addEventListener('submit', (event) => {
      event.preventDefault();
      apply(card, form);
    });
    section.append(
      picture(card.image),
      element('h2', {}, card.name[language]),
      element('p', {}, card.description[language]),
      ...earningsOf(card),
      form,
    );
  });
