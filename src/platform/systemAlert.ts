import { Alert } from 'react-native';

/** The system's own dialog with one button. It lies above everything that the application draws. */
export function showSystemAlert(title: string, message: string): void {
  Alert.alert(title, message);
}
