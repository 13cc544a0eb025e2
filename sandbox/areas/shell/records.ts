import { recordsOf } from '../../world/records';
import type { World } from '../../world/World';

type Release = { update: boolean; force: boolean; updateContent: string; updateContentZh: string };

/** The newest version of the application, as its store has it. */
export const releaseOf = recordsOf(
  (_world: World): Release => ({
    update: false,
    force: false,
    updateContent: '',
    updateContentZh: '',
  }),
);

type Notice = { noticeTitle: string; noticeContent: string; isForce: '0' | '1' };

/** What everybody is told at the start; without a title there is nothing to tell. */
export const noticeOf = recordsOf(
  (_world: World): Notice => ({ noticeTitle: '', noticeContent: '', isForce: '0' }),
);
