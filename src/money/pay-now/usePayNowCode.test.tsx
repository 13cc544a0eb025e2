/*
 * Runs `usePayNowCode` in a bare component against a fake server and a clock that the tests move
 * on. `make` has a code made and answers the request; `tick` then lets polling intervals pass,
 * answers the questions about codes and returns the ids that were asked about, in order. From
 * these ids the tests tell which code is polled when, and from the two mocks how it ended.
 */
import { act, screen } from '@testing-library/react-native';
import { useRequestToast } from '@/hooks';
import type { PollingStep } from '@/services/requests/polling';
import { goElsewhere, openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack } from '@/testing/userActions';
import { fetchCodePayment } from './payNowCardCalls';
import { payNowQrOrder } from './payNowCode';
import { usePayNowCode } from './usePayNowCode';

const { server, answer } = prepareScreenTests();

const MAKE = '/make';
const ASK = '/queryPayNowOrder';
const onPaid = jest.fn();
const onFailed = jest.fn();

/**
 * Set anew at each render, so that the tests read the hook's latest result.
 */
let code: ReturnType<typeof usePayNowCode<string>>;
let afterRefusal: PollingStep;

function Paying() {
  const { post } = useRequestToast();
  code = usePayNowCode<string>({
    requestCode: async (purpose) => {
      const order = payNowQrOrder(await post(MAKE, { purpose }));
      if (!order) throw new Error('no code');
      return order;
    },
    fetchPayment: (id) => fetchCodePayment(post, id),
    onPaid,
    onFailed,
    afterRefusal,
  });
  return null;
}

// The mocks and `afterRefusal` outlive a single test. A test that needs another step must set it
// before it opens the component.
beforeEach(() => {
  afterRefusal = 'stop';
  onPaid.mockClear();
  onFailed.mockClear();
});

/**
 * The promise of `makeCode` isn't awaited, as it settles only once the request below is answered.
 */
const make = async (paynowQrId: string, purpose = '5 dollars') => {
  act(() => void code.makeCode(purpose));
  expect(await answer(MAKE, { paynowQrId })).toEqual({ purpose });
};

const waiting = () => server.callsTo(ASK).find(({ isWaiting }) => isWaiting);

/** Lets some ticks go by, with these answers about codes; others are open. */
async function tick(times: number, statuses: Record<string, string> = {}) {
  const asked: unknown[] = [];
  // One tick can ask twice: the question about an earlier code is sent only after the one about
  // the present code is answered. So the inner loop goes on until no call waits. The '1' is no
  // known status and leaves a code open.
  for (let count = 0; count < times; count += 1) {
    await pass(2000);
    for (let call = waiting(); call; call = waiting()) {
      const id = String(Object(call.body).paynowQrId);
      asked.push(id);
      call.answer({ paymentStatus: statuses[id] ?? '1' });
      await pass();
    }
  }
  return asked;
}

// The orders here carry no times, so a code is shown for 290,000 ms. After 144 ticks 288,000 have
// passed and A is still asked about; the 145th reaches 290,000 and asks for B instead.
it('replaces a code before it ends, and hears that the old one was paid', async () => {
  await openAlone(Paying);
  await make('A');
  expect(await tick(144)).toHaveLength(144);
  expect(await tick(1)).toEqual([]);
  expect(await answer(MAKE, { paynowQrId: 'B' })).toEqual({ purpose: '5 dollars' });
  expect(code.order?.paynowQrId).toBe('B');
  expect(await tick(1, { A: '2' })).toEqual(['B', 'A']);
  expect(onPaid).toHaveBeenCalledTimes(1);
  expect(onPaid.mock.calls[0][0]).toMatchObject({ paynowQrId: 'A' });
  expect(await tick(2)).toEqual([]);
});

// Both requests time out alike; only the one that the customer tapped for may show a notice.
it.each([
  ['nothing of a renewal, which is tried again', () => tick(145), 0],
  ['that it failed after a tap', () => act(async () => void code.makeCode('5 dollars')), 1],
])('tells of a time-out %s', async (_case, renew, notices) => {
  await openAlone(Paying);
  await make('A');
  await renew();
  server.waitingCallTo(MAKE).timeOut();
  await pass();
  expect(screen.queryAllByText(/^Failed/)).toHaveLength(notices);
});

// Ten minutes without a question are far more than the 6000 ms of silence allowed, so the ended
// code is asked about first. If it is still open, the silence is short at the next tick, and a
// second code is requested.
it.each([
  ['was paid there', '2', 1],
  ['is still open', '1', 0],
])(
  'asks about the code of a customer who comes back, which %s, before another is made',
  async (_case, status, payments) => {
    await openAlone(Paying);
    await make('A');
    await goElsewhere();
    await pass(600_000);
    await goBack();
    expect(await tick(1, { A: status })).toEqual(['A']);
    expect(server.callsTo(MAKE)).toHaveLength(1);
    await pass(2000);
    expect(onPaid).toHaveBeenCalledTimes(payments);
    expect(server.callsTo(MAKE)).toHaveLength(2 - payments);
  },
);

// A and B wait in line behind C. A has failed and leaves the line without a call to `onFailed`,
// which is kept for the code on screen; B is open and stays.
it('asks about replaced codes in turn until their time is over', async () => {
  await openAlone(Paying);
  await make('A', '5 dollars');
  act(() => code.dropCode());
  expect(code.order).toBeUndefined();
  await make('B', '6 dollars');
  await make('C', '7 dollars');
  expect(await tick(2, { A: '0' })).toEqual(['C', 'A', 'C', 'B']);
  expect(await tick(1)).toEqual(['C', 'B']);
  expect(onFailed).not.toHaveBeenCalled();
  expect(await tick(1, { C: '0' })).toEqual(['C', 'B']);
  expect(onFailed).toHaveBeenCalledTimes(1);
});

// Only a refusal obeys `afterRefusal`; after a lost connection the asking goes on even with
// "stop". The code stays on screen in each case.
it.each([
  ['stop', 'refused', 0],
  ['again', 'refused', 1],
  ['stop', 'lost', 1],
] as const)('with "%s" goes on after a question that was %s: %d', async (step, end, questions) => {
  afterRefusal = step;
  await openAlone(Paying);
  await make('A');
  await pass(2000);
  const question = server.waitingCallTo(ASK);
  if (end === 'lost') question.loseConnection();
  else question.refuse();
  expect(await tick(1)).toHaveLength(questions);
  expect(code.order?.paynowQrId).toBe('A');
});

it('asks on about a code when no other could be had', async () => {
  await openAlone(Paying);
  await make('A');
  act(() => void code.makeCode('5 dollars'));
  await pass();
  server.waitingCallTo(MAKE).loseConnection();
  expect(await tick(1, { A: '2' })).toEqual(['A']);
  expect(onPaid).toHaveBeenCalledTimes(1);
});

// `isMaking` stays true between the attempts, though no request is under way, until B takes the
// place of A.
it('offers no code to be paid whose time is over while no other can be had', async () => {
  await openAlone(Paying);
  await make('A');
  await tick(145);
  server.waitingCallTo(MAKE).loseConnection();
  await pass();
  expect(code.isMaking).toBe(true);
  await pass(2000);
  await answer(MAKE, { paynowQrId: 'B' });
  expect([code.order?.paynowQrId, code.isMaking]).toEqual(['B', false]);
});

// Dropping also ends the wait for the request, so its late answer is ignored and B can be
// requested.
it('makes one code at a time, and shows none that was dropped', async () => {
  await openAlone(Paying);
  act(() => void code.makeCode('5 dollars'));
  act(() => void code.makeCode('5 dollars'));
  await pass();
  expect(server.callsTo(MAKE)).toHaveLength(1);
  act(() => code.dropCode());
  await answer(MAKE, { paynowQrId: 'A' });
  expect(code.order).toBeUndefined();
  await make('B');
  expect(code.order?.paynowQrId).toBe('B');
});
