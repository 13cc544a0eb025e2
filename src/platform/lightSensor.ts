import { LightSensor } from 'expo-sensors';

/**
 * Tells each second how bright the surroundings are, in lux; returns the function that ends this. A
 * phone without a sensor tells nothing.
 */
export function onIlluminance(listener: (lux: number) => void): () => void {
  LightSensor.setUpdateInterval(1000);
  const subscription = LightSensor.addListener(({ illuminance }) => listener(illuminance));
  return () => subscription.remove();
}
