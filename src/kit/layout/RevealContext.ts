import { createContext } from 'react';
import type { TextInput, View } from 'react-native';

/** Scrolls the page until the view can be seen. */
export const RevealContext = createContext<(view: View | TextInput) => void>(() => {});
