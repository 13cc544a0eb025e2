import { useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import type { KestraInviteDetail } from '../kestra-invite/kestraInvite';

export { KESTRA_ACTIVITY_CODE, type KestraInviteDetail } from '../kestra-invite/kestraInvite';

/** An invitation that no server has sent. The tools of the test builds bring it. */
const mock = createObservable<KestraInviteDetail | null>(null);

export const getKestraInviteMock = mock.get;
export const setKestraInviteMock = mock.set;
export const subscribeKestraInviteMock = mock.subscribe;

export const getKestraInviteMockKey = () => (mock.get() ? 'on' : null);

export function useKestraInviteMockKey(): 'on' | null {
  return useSyncExternalStore(subscribeKestraInviteMock, getKestraInviteMockKey);
}
