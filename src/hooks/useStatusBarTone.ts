import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StatusBar } from 'react-native';

/** The router gives every screen that opens its tone; this is for one whose tone changes. */
export function useStatusBarTone(isLight: boolean): void {
  useFocusEffect(
    useCallback(() => {
      const afterRouter = setTimeout(() => {
        StatusBar.setBarStyle(isLight ? 'light-content' : 'dark-content', true);
      });
      return () => clearTimeout(afterRouter);
    }, [isLight]),
  );
}
