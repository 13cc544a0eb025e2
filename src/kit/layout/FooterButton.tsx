import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '../buttons/Button';

/** The one action of a page, for the footer of its `Container`. */
export function FooterButton(props: Omit<ButtonProps, 'variant' | 'size' | 'widthFull'>) {
  return (
    <View style={styles.footer}>
      <Button variant="primary" size="lg" widthFull {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { padding: 16 },
});
