// The package's other entry would take down what is drawn after every test, also where one
// application serves a whole file.
import { act } from '@testing-library/react-native/pure';

/** Lets everything happen that is due within this time. */
export const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
