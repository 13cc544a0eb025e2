import { PendingQueen } from './PendingQueen';

/**
 * Runs a load that may meet the same request from another screen. The client then cancels one of the
 * two, which is no failure: this one asks again when the other has ended, while it is still wanted.
 */
export async function pastDuplicates<Answer>(
  load: () => Promise<Answer>,
  isWanted: () => boolean,
): Promise<Answer> {
  try {
    return await load();
  } catch (failure) {
    const twin = PendingQueen.awaitTwin(failure);
    if (!twin) throw failure;
    await twin;
    if (!isWanted()) throw failure;
    return pastDuplicates(load, isWanted);
  }
}
