/*
 * Lays out a dialog from top to bottom: close icon, illustration, title, scrolling body,
 * agreement, buttons and prompt, leaving out what is not given. The body's ScrollView reports its
 * own height and that of its content to `useCardSize`, which decides between a compact card and a
 * taller, fixed one. Buttons come either from `actions` as given or from `primary` and
 * `secondary`, put in order by `usualActions`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { CloseLineIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/i18n/useLocalization';
import { Button } from '../buttons/Button';
import type { ButtonVariant } from '../buttons/buttonStyles';
import { CheckboxText } from '../choice/CheckboxText';
import { DimmingPressable } from '../layout/DimmingPressable';
import { ScrollView } from '../layout/ScrollView';
import { Text } from '../text/Text';
import type { DialogProps } from './Dialog';

export type DialogAction = NonNullable<DialogProps['primary']> & { variant: ButtonVariant };

interface DialogCardProps extends Omit<DialogProps, 'isOpen' | 'closeOnOverlayClick' | 'inline'> {
  /** Buttons in the order in which they stand, in place of `primary` and `secondary`. */
  actions?: readonly DialogAction[];
}

export function DialogCard({
  onClose,
  title,
  showClose = true,
  illustration,
  body = [],
  children,
  agreement,
  primary,
  secondary,
  buttonLayout = 'row',
  actions = usualActions({ primary, secondary, buttonLayout }),
  prompt,
  style,
}: DialogCardProps) {
  const { t } = useLocalization();
  const { isLarge, measureViewport, measureContent } = useCardSize();
  // A single string and a list both become a flat list, and empty strings drop out: '' leaves no
  // paragraph, and without children no ScrollView is rendered at all.
  const paragraphs = [body].flat().filter(Boolean);
  const hasBody = paragraphs.length > 0 || Boolean(children);
  // Text at the very bottom needs more room beneath it than buttons or a prompt, which bring a
  // margin of their own: 28 instead of 8.
  const endsInText = actions.length === 0 && !prompt;

  // A compact card is as high as its content, up to a limit. An illustration takes 4 + 80 + 16 =
  // 100 with its margins, just the difference between 340 and 440, so the body keeps the same
  // room. The caller's `style` comes last and wins.
  return (
    <View
      aria-modal
      style={[
        styles.card,
        isLarge ? styles.large : { maxHeight: illustration ? 440 : 340 },
        endsInText && styles.endingInText,
        style,
      ]}
    >
      <View style={styles.header}>
        {showClose && (
          <DimmingPressable accessibilityLabel={t('common_close')} hitSlop={12} onPress={onClose}>
            <CloseLineIcon width={20} color="icon-secondary" />
          </DimmingPressable>
        )}
      </View>
      {illustration && <View style={styles.illustration}>{illustration}</View>}
      {typeof title === 'string'
        ? title && (
            <Text variant="heading-xs" numberOfLines={2} textAlign="center" style={styles.title}>
              {title}
            </Text>
          )
        : title}
      {hasBody && (
        <ScrollView
          bounces={false}
          style={[styles.body, isLarge && styles.fillingBody]}
          contentContainerStyle={{ gap: isLarge ? 4 : 8 }}
          onLayout={({ nativeEvent }) => measureViewport(nativeEvent.layout.height)}
          onContentSizeChange={(_, height) => measureContent(height)}
        >
          {paragraphs.map((paragraph, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two paragraphs may read the same
            <Text key={index} variant="body-md" textAlign="center">
              {paragraph}
            </Text>
          ))}
          {children}
        </ScrollView>
      )}
      {agreement && (
        <CheckboxText
          size={16}
          label={agreement.label}
          selected={agreement.checked}
          onChange={agreement.onChange}
          style={[styles.agreement, { marginTop: hasBody ? 16 : 32 }]}
        />
      )}
      <DialogButtons actions={actions} isRow={buttonLayout === 'row'} />
      {prompt && <DialogPrompt {...prompt} />}
    </View>
  );
}

/** A card whose body overflows grows once, and stays so for as long as it lives. */
function useCardSize() {
  // Nothing sets this back to false. In the larger card the content may fit, and shrinking on that
  // account would make it overflow again, back and forth.
  const [isLarge, setLarge] = useState(false);
  const [viewport, measureViewport] = useState<number>();
  const [content, measureContent] = useState<number>();

  // Both heights arrive in separate events, so nothing is decided until both are known. The 1 of
  // tolerance absorbs rounding: in a viewport of 200, content of 200.5 does not count as
  // overflowing, 240 does.
  const overflows = viewport !== undefined && content !== undefined && content > viewport + 1;
  // Sets state during render; without the `!isLarge` check an overflow that remains in the large
  // card would render without end.
  if (overflows && !isLarge) setLarge(true);

  return { isLarge, measureViewport, measureContent };
}

/** The primary button is the last in a row, and the first in a column. */
function usualActions({
  primary,
  secondary,
  buttonLayout,
}: Pick<DialogProps, 'primary' | 'secondary' | 'buttonLayout'>): DialogAction[] {
  // `variant` is written after the spread, so the primary button has its fixed look whatever its
  // object holds. A button that was not given is undefined here and is filtered out.
  const row = [
    secondary && { ...secondary, variant: secondary.variant ?? 'secondary' },
    primary && { ...primary, variant: 'primary' as const },
  ].filter((button) => button !== undefined);
  // The array was made just above, so reversing it in place touches nothing of the caller's. With
  // both buttons a row reads secondary, primary, and a column primary, secondary.
  return buttonLayout === 'row' ? row : row.reverse();
}

function DialogButtons({ actions, isRow }: { actions: readonly DialogAction[]; isRow: boolean }) {
  if (actions.length === 0) return null;

  // In a row the buttons share the width by `flex: 1`: two in a card 300 wide get (300 - 2 * 16 -
  // 12) / 2 = 128 each, while one alone takes the whole row.
  return (
    <View style={[styles.buttons, isRow && styles.row]}>
      {actions.map(({ variant, label, onPress, loading, disabled }, index) => (
        <Button
          // biome-ignore lint/suspicious/noArrayIndexKey: two buttons may read the same
          key={index}
          variant={variant}
          size="lg"
          widthFull={!isRow}
          onPress={onPress}
          loading={loading}
          disabled={disabled}
          style={isRow && styles.halfWidth}
        >
          {label}
        </Button>
      ))}
    </View>
  );
}

/**
 * The text and the link are separate items in a wrapping row, so a link that does not fit beside
 * the text moves to the next line as a whole.
 */
function DialogPrompt({ text, linkText, onLinkPress }: NonNullable<DialogProps['prompt']>) {
  return (
    <View style={styles.prompt}>
      <Text variant="body-md" color="text-sec">
        {text}
      </Text>
      {linkText && (
        <Text variant="body-md" color="text-link" onPress={onLinkPress}>
          {linkText}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 300,
    paddingHorizontal: 16,
    paddingBottom: 8,
    borderRadius: radius.s,
    overflow: 'hidden',
    backgroundColor: colors.background.white,
  },
  large: { height: 480 },
  endingInText: { paddingBottom: 28 },
  header: { height: 28, alignItems: 'flex-end', justifyContent: 'flex-end' },
  illustration: {
    width: 80,
    height: 80,
    marginTop: 4,
    marginBottom: 16,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { marginBottom: 8 },
  body: { flexGrow: 0, flexShrink: 1 },
  fillingBody: { flexGrow: 1 },
  agreement: { alignSelf: 'stretch' },
  buttons: { gap: 12, marginTop: 20, marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  halfWidth: { flex: 1, paddingHorizontal: 8 },
  prompt: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 4,
    marginTop: 4,
    marginBottom: 8,
  },
});
