/** React Native knows when a phone has nothing else to do. */
export function provideIdleCallbacks(): void {}
