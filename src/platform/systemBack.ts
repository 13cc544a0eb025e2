import { BackHandler } from 'react-native';

/**
 * Hears the system's back button or gesture. A listener that returns true has dealt with it;
 * otherwise the one registered before is asked, and last the navigator. Returns the function that
 * ends this.
 */
export function onSystemBack(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
