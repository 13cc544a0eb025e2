import {
  applicationPortFor,
  buildFirstPage,
  DEFAULT_PORT,
  findStartedServer,
} from '../scripts/startedServer';
import { provideWebBuild } from '../scripts/webBuild';

/**
 * Where the journeys find the application. Its calls go to the port that is built into it; the browser
 * leads them to a sandbox of the journey's own, so that one application serves any number of them.
 */
export type ApplicationUnderTest = {
  /** What the customer opens. */
  address: string;
  sandboxPort: number;
  /** The export that the journey's sandbox hands out, where no development server does. */
  directory?: string;
};

export function exportedApplication(directory: string): ApplicationUnderTest {
  return { address: `http://localhost:${DEFAULT_PORT}`, sandboxPort: DEFAULT_PORT, directory };
}

/** What `npm start` serves, at the port given or in this folder; where none runs, the kept build. */
export async function findApplication(port = findStartedServer()): Promise<ApplicationUnderTest> {
  if (port === undefined) return exportedApplication(await provideWebBuild());
  const address = `http://localhost:${applicationPortFor(port)}`;
  await buildFirstPage(address).catch(() => {
    throw new Error(`No application runs for port ${port}: npm start -- --port ${port}`);
  });
  return { address, sandboxPort: port };
}
