/*
 * Draws the panel's page: a header, and below it either the list of tools or the one that is open.
 * It keeps no choice of its own; the tool it is given decides what shows, and presses go back to
 * the owner through the callbacks. One scroll view holds all views of a tool, so the page listens
 * to the tool's step-back registration to know when to scroll.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { HeaderButton } from '@/kit/layout/HeaderButton';
import { KeyboardAwareScrollView } from '@/kit/layout/KeyboardAwareScrollView';
import { Text } from '@/kit/text/Text';
import { PanelGroup } from '../panel/PanelGroup';
import { PanelRow } from '../panel/PanelRow';
import type { DebugTool, DebugToolProps } from './DebugTool';
import { DEBUG_TOOLS } from './debugTools';
import { useToolScroll } from './useToolScroll';

type PanelPageProps = {
  /** None shows the list of all. */
  tool: DebugTool | undefined;
  onOpen: (tool: DebugTool) => void;
  /**
   * The owner decides whether this leads to the tool's earlier view or to the list.
   */
  onBack: () => void;
  /**
   * Meant for the open tool, but the header also takes onClose from it and the list takes
   * onNavigate.
   */
  toolProps: DebugToolProps;
};

export function PanelPage({ tool, onOpen, onBack, toolProps }: PanelPageProps) {
  const { top } = useSafeAreaInsets();

  // The key gives each tool, and the list, a body of its own. Without it the scroll position and
  // the remembered offsets would carry over from one to the next.
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.header}>
        <View style={styles.side}>
          {tool && <HeaderButton side="left" label="‹ Back" color="text-link" onPress={onBack} />}
        </View>
        <Text variant="heading-sm" numberOfLines={1} style={styles.title}>
          {tool?.title ?? 'Debug Center'}
        </Text>
        <View style={[styles.side, styles.right]}>
          <HeaderButton side="right" label="Close" color="text-link" onPress={toolProps.onClose} />
        </View>
      </View>
      <PanelBody key={tool?.key} tool={tool} onOpen={onOpen} toolProps={toolProps} />
    </View>
  );
}

function PanelBody({ tool, onOpen, toolProps }: Omit<PanelPageProps, 'onBack'>) {
  const { bottom } = useSafeAreaInsets();
  const { scroller, follow, changeView } = useToolScroll();
  // It has to be the same component on each render, or React would mount the tool anew and drop
  // its state.
  const Tool = tool?.getComponent();

  return (
    <KeyboardAwareScrollView
      ref={scroller}
      onScroll={follow}
      scrollEventThrottle={16}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
    >
      {Tool ? (
        <Tool
          {...toolProps}
          onBackHandlerChange={(stepBack) => {
            toolProps.onBackHandlerChange(stepBack);
            // A handler means that the tool went further in, null that it is back on its first
            // view. Left at offset 320, the first view gives way to one at 0 and returns at 320.
            changeView(stepBack !== null);
          }}
        />
      ) : (
        <ToolList onOpen={onOpen} onNavigate={toolProps.onNavigate} />
      )}
    </KeyboardAwareScrollView>
  );
}

/**
 * Rows of the first group open a tool within the panel; the one under "More" closes the panel and
 * opens a route.
 */
function ToolList({
  onOpen,
  onNavigate,
}: Pick<PanelPageProps, 'onOpen'> & Pick<DebugToolProps, 'onNavigate'>) {
  return (
    <>
      <PanelGroup title="Tools">
        {DEBUG_TOOLS.map((tool) => (
          <PanelRow
            key={tool.key}
            label={`${tool.title} — ${tool.subtitle}`}
            onPress={() => onOpen(tool)}
          />
        ))}
      </PanelGroup>
      <PanelGroup title="More">
        <PanelRow
          label="DevDebug page (env dump, OTA check, log upload…)"
          onPress={() => onNavigate('DevDebug')}
        />
      </PanelGroup>
    </>
  );
}

/**
 * Both sides of the header are 72 wide, so the title stays centred with or without the Back
 * button.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.form },
  header: { height: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  side: { width: 72, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: { flex: 1, textAlign: 'center' },
  content: { paddingHorizontal: 16 },
});
