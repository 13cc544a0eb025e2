import AsyncStorage from '@react-native-async-storage/async-storage';

/** Small texts that outlive the process and hold nothing secret. */
export const plainStore = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  /** Keeps all of the texts or none, also when the process ends meanwhile. */
  setItems: async (texts: Readonly<Record<string, string>>): Promise<void> => {
    await AsyncStorage.multiSet(Object.entries(texts));
  },
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
