import { createContext, type ReactNode, useContext } from 'react';
import {
  type EdgeInsets,
  SafeAreaInsetsContext,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';

/** What the phone itself keeps free, for whatever has a window of its own. */
const PhoneInsetsContext = createContext<EdgeInsets | null>(null);

type LoweredTopProps = { by: number; children: ReactNode };

/** Has a page without a header begin lower, as if the status bar were higher. */
export function LoweredTop({ by, children }: LoweredTopProps) {
  const insets = useSafeAreaInsets();
  return (
    <PhoneInsetsContext value={insets}>
      <SafeAreaInsetsContext value={{ ...insets, top: insets.top + by }}>
        {children}
      </SafeAreaInsetsContext>
    </PhoneInsetsContext>
  );
}

/** Stands in each window that lies above the pages: what makes them begin lower lies below it, too. */
export function WholeWindow({ children }: { children: ReactNode }) {
  const nearest = useContext(SafeAreaInsetsContext);
  const insets = useContext(PhoneInsetsContext) ?? nearest;
  return <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>;
}
