/** Runs a command-line script: a failure is told in one plain message and ends it with code 1. */
export function runScript(main: () => Promise<void>): void {
  main().catch((error) => {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  });
}
