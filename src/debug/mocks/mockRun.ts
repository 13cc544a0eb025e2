import type { ReasonCode } from '@/engine/store/reasonCodes';
import type { ChallengeDecision, ChallengeStatus } from '@/engine/store/records/challengeRecords';

const ID_PREFIX = 'mock-3ds-';

/** How a challenge was answered. */
export type MockOutcome = {
  status: ChallengeStatus;
  decision: ChallengeDecision | null;
  reasonCode: ReasonCode;
};

/** What the mock back end remembers of the challenges that it has played. */
const createRun = () => ({
  /** In epoch milliseconds. The time of a challenge runs from here. */
  firstSeen: new Map<string, number>(),
  outcomes: new Map<string, MockOutcome>(),
  wrongCodes: new Map<string, number>(),
  /** Another device was quicker with these. */
  handedOffIds: new Set<string>(),
  pushedIds: new Set<string>(),
});

let run = createRun();
let lastNumber = 0;
/** The newest challenge waits for its answer. Until one is made, and after a reset, none does. */
let isCurrentListed = false;

export const getMockRun = () => run;
export const getCurrentMockId = () => `${ID_PREFIX}${lastNumber}`;
export const isMockChallengeId = (challengeId: string) => challengeId.startsWith(ID_PREFIX);

export function newMockChallengeId(): string {
  lastNumber += 1;
  isCurrentListed = true;
  return getCurrentMockId();
}

/** Starts over. What is armed stays, and no id comes twice. */
export function resetThreeDSMockRun(): void {
  run = createRun();
  newMockChallengeId();
  isCurrentListed = false;
}

/** The challenges that were announced and that nobody has answered. */
export function getWaitingIds({ withSiblings }: { withSiblings: boolean }): string[] {
  const current = isCurrentListed ? [getCurrentMockId()] : [];
  return [...new Set([...current, ...run.pushedIds])]
    .flatMap((id) => (withSiblings ? [id, `${id}-b`] : [id]))
    .filter((id) => !run.outcomes.has(id));
}
