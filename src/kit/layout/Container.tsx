import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Box, type BoxProps } from './Box';
import { GutterContext } from './GutterContext';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewProps,
} from './KeyboardAwareScrollView';
import { kPagepad } from './layoutConstants';
import { ScrollView, type ScrollViewProps } from './ScrollView';

type FrameProps = {
  /** Side padding of a page; on unless switched off. */
  gutter?: boolean;
  /** Stands above the body and doesn't scroll with it. */
  header?: ReactNode;
  /** Stands below the body, clear of the gesture bar. */
  footer?: ReactNode;
};

interface BoxBodyProps extends BoxProps {
  scroll?: false;
}

type ScrollBodyProps = {
  safeAreaBottom?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

interface PlainScrollBodyProps extends ScrollBodyProps {
  scroll: true;
  /** Replaces what the container would pass on. */
  scrollProps?: ScrollViewProps;
  scrollRef?: Ref<ScrollView>;
}

interface KeyboardScrollBodyProps extends ScrollBodyProps {
  scroll: 'keyboard';
  scrollProps?: KeyboardAwareScrollViewProps;
  scrollRef?: Ref<KeyboardAwareScrollViewRef>;
}

export type ContainerProps = FrameProps &
  (BoxBodyProps | PlainScrollBodyProps | KeyboardScrollBodyProps);

type ScrollingBodyProps = PlainScrollBodyProps | KeyboardScrollBodyProps;

/** The frame of a page: its body, scrolling or not, between a header and a footer that stay. */
export function Container({ gutter = true, header, footer, ...bodyProps }: ContainerProps) {
  const { bottom } = useSafeAreaInsets();
  const sidePadding = { paddingHorizontal: gutter ? kPagepad : 0 };
  // Also with a footer that is still to come: a list would be 0 high on a phone without the frame.
  const isFramed = header !== undefined || footer !== undefined;

  const body = bodyProps.scroll ? (
    <ScrollingBody
      {...bodyProps}
      safeAreaBottom={bodyProps.safeAreaBottom ?? !footer}
      contentContainerStyle={[styles.content, sidePadding, bodyProps.contentContainerStyle]}
    />
  ) : (
    <StillBody
      {...bodyProps}
      style={[styles.still, sidePadding, isFramed && styles.fill, bodyProps.style]}
    />
  );
  const content = <GutterContext value={gutter}>{body}</GutterContext>;
  if (!isFramed) return content;

  return (
    <View style={styles.frame}>
      {header}
      {content}
      {footer ? <View style={[styles.footer, { paddingBottom: bottom }]}>{footer}</View> : null}
    </View>
  );
}

function StillBody({ scroll: _, ...boxProps }: BoxBodyProps) {
  return <Box {...boxProps} />;
}

function ScrollingBody({
  scroll,
  scrollRef,
  scrollProps,
  safeAreaBottom,
  contentContainerStyle,
  style,
  children,
}: ScrollingBodyProps) {
  const shared = { safeAreaBottom, contentContainerStyle, style: [styles.scrolling, style] };

  return scroll === 'keyboard' ? (
    <KeyboardAwareScrollView ref={scrollRef} {...shared} {...scrollProps}>
      {children}
    </KeyboardAwareScrollView>
  ) : (
    <ScrollView ref={scrollRef} {...shared} {...scrollProps}>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, width: '100%' },
  still: { maxWidth: '100%' },
  fill: { flex: 1 },
  scrolling: { flex: 1, width: '100%' },
  content: { flexGrow: 1 },
  footer: { width: '100%' },
});
