import { renderHook } from '@testing-library/react-native';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { useHomeEnrollDecision } from './homeEnrollment';

const { server } = prepareScreenTests();

const able = { ready: true, bioAvailable: true, localEnrolled: false };

describe('the invitation on the home page', () => {
  it.each([
    ['the server wants it', { shouldDisplay: true }, true],
    ['the server leaves it out', { shouldDisplay: 1 }, false],
    ['the server fails', undefined, false],
  ])('when %s', async (_name, data, decision) => {
    const { result } = renderHook(useHomeEnrollDecision, { initialProps: able });
    expect(result.current).toBeUndefined();
    server.when('/guide/decision', (call) => (data ? call.answer(data) : call.refuse()));
    await pass();
    expect(result.current).toBe(decision);
  });

  it('asks the server only for those who could enrol, and drops an answer that comes late', async () => {
    const { result, rerender } = renderHook(useHomeEnrollDecision, {
      initialProps: { ...able, ready: false },
    });
    expect(result.current).toBeUndefined();
    rerender({ ...able, bioAvailable: false });
    expect(result.current).toBe(false);
    await pass();
    expect(server.calls).toHaveLength(0);

    rerender(able);
    await pass();
    rerender({ ...able, localEnrolled: true });
    server.when('/guide/decision', (call) => call.answer({ shouldDisplay: true }));
    await pass();
    expect(result.current).toBe(false);
  });
});
