/** A fault ordered for the next calls of a path: any mix of a delay, an HTTP status and a code. */
export type Fault = {
  path: string;
  times?: number;
  delay?: number;
  status?: number;
  code?: number;
  msg?: string;
};

export class Faults {
  private readonly waiting: (Fault & { times: number })[] = [];

  order(fault: Fault): void {
    this.waiting.push({ ...fault, times: fault.times ?? 1 });
  }

  take(path: string): Fault | undefined {
    const fault = this.waiting.find((candidate) => candidate.path === path && candidate.times > 0);
    if (fault) fault.times -= 1;
    return fault;
  }
}
