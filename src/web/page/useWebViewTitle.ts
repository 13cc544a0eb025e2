import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

/** Heads the screen of a web page with the given title, or else with what each of its pages is called. */
export function useWebViewTitle(title: string | undefined): (pageTitle: string) => void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (title !== undefined) navigation.setOptions({ headerTitle: title });
  }, [navigation, title]);

  return (pageTitle) => {
    if (title === undefined) navigation.setOptions({ headerTitle: pageTitle });
  };
}
