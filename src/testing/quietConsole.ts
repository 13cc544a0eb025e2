/** The application's log says nothing about a test. What was logged can still be asked for. */
export function quietConsole(): void {
  for (const level of ['info', 'warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation(() => {});
  }
}
