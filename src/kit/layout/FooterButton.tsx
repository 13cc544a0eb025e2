import { StyleSheet, View } from 'react-native';
import { MainButton, type MainButtonProps } from '../buttons/MainButton';

/** The one action of a page, for the footer of its `Container`. */
export function FooterButton(props: MainButtonProps) {
  return (
    <View style={styles.footer}>
      <MainButton {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { padding: 16 },
});
