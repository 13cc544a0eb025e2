import type { Distortion } from '../wire/distort';

/** A fault ordered for the next calls of a path: any mix of what can go wrong with them. */
export type Fault = {
  path: string;
  times?: number;
  delay?: number;
  /** The connection ends without an answer. */
  dropped?: boolean;
  /** The call is carried out, and only its answer gets lost. */
  unanswered?: boolean;
  status?: number;
  code?: number;
  msg?: string;
  distortion?: Distortion;
};

export class Faults {
  private waiting: (Fault & { times: number })[] = [];

  order(fault: Fault): void {
    this.waiting.push({ ...fault, times: fault.times ?? 1 });
  }

  take(path: string): Fault | undefined {
    const fault = this.waiting.find((candidate) => candidate.path === path && candidate.times > 0);
    if (fault) fault.times -= 1;
    return fault;
  }

  clear(): void {
    this.waiting = [];
  }
}
