/*
 * Wraps the kit's primary button in a white background with link-coloured text and a plus icon, at
 * full width.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { ArrowAddIcon } from '@/design/icons/applicationIcons';
import { Button } from '@/kit';

/**
 * Without clickFun a press does nothing. The press event is not passed on, so handlers run without
 * arguments.
 */
type IndexInverseButtonProps = { title: string; clickFun?: () => void };

/** A white button for the coloured faces of the panel. */
export function IndexInverseButton({ title, clickFun }: IndexInverseButtonProps) {
  return (
    <Button
      variant="primary"
      size="md"
      widthFull
      leftIcon={<ArrowAddIcon width={16} color="icon-brand" />}
      textStyle={styles.label}
      style={styles.button}
      onPress={() => clickFun?.()}
    >
      {title}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 12, backgroundColor: colors.background.white },
  label: { color: colors.text.link },
});
