/** The application's log says nothing about a test. What was logged can still be asked for. */
export function quietConsole(): void {
  for (const level of ['info', 'warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation(() => {});
  }
}

/** The boundary around each screen would hide from a test that the screen has failed. */
export function expectEverythingDrawn(): void {
  expect(console.error).not.toHaveBeenCalledWith(
    '[drawing] failed',
    ...Array.from({ length: 3 }, () => expect.anything()),
  );
}
