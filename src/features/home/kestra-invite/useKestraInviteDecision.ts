/*
 * Decides which invitation the home gets: the mock if one is set, otherwise the detail of the
 * campaign that the server finds the customer in, and does so again when the mock goes on or off.
 */
import { useEffect, useState } from 'react';
import { getKestraInviteMock, useKestraInviteMockKey } from '../offers/kestraInviteMock';
import {
  fetchKestraInviteDetail,
  type KestraInviteDetail,
  queryKestraActivity,
} from './kestraInvite';

/** The invitation that the home shows; undefined until that is known, and null without one. */
export function useKestraInviteDecision(): KestraInviteDetail | null | undefined {
  const mockKey = useKestraInviteMockKey();
  const [decision, setDecision] = useState<{
    mockKey: typeof mockKey;
    invite: KestraInviteDetail | null;
  }>();

  useEffect(() => {
    let isAwaited = true;
    resolveKestraInviteDetail().then((invite) => {
      // An answer that arrives after unmounting or a change of key is dropped, so a slow one can't
      // replace a newer one.
      if (isAwaited) setDecision({ mockKey, invite });
    });
    return () => {
      isAwaited = false;
    };
  }, [mockKey]);

  // Right after the key changes, the old decision is still in state. Comparing keys gives
  // undefined until the new one is in.
  return decision?.mockKey === mockKey ? decision.invite : undefined;
}

async function resolveKestraInviteDetail(): Promise<KestraInviteDetail | null> {
  try {
    const mock = getKestraInviteMock();
    if (mock) return mock;
    const activity = await queryKestraActivity();
    return activity && (await fetchKestraInviteDetail(activity.batchId));
  } catch (failure) {
    console.warn('[KestraInvite] 判定失败，跳过弹层', failure);
    return null;
  }
}
