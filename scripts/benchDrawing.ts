import { median } from './median';
import { runJest } from './runJest';

/** Milliseconds that the phone's components take to draw a screen, by what is drawn. */
export async function measureDrawing(): Promise<Map<string, number>> {
  const { report } = await runJest([
    '--selectProjects',
    'application',
    '--testMatch',
    '**/drawing.bench.tsx',
    '--verbose=false',
  ]);
  const times = new Map<string, number[]>();
  const drawings = report?.testResults.flatMap((file) => file.assertionResults) ?? [];
  for (const { title, duration } of drawings) {
    times.set(title, [...(times.get(title) ?? []), duration ?? 0]);
  }
  return new Map([...times].map(([title, each]) => [title, median(each)]));
}
