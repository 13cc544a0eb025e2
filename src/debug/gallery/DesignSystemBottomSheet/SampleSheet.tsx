/*
 * Turns a `SheetPanel` into a real `BottomSheet` filled with sample options, a custom body or an
 * empty state. It holds no state: the search text, the pick and the open flag come from the page,
 * and changes go back through callbacks. Rows, footer, empty action, chips and the sheet's own
 * close all report through `onEnd` with a name of their own, so the page can tell which one ended
 * the sheet.
 */
import { StyleSheet, View } from 'react-native';
import { Option } from '@/kit/choice/Option';
import { OptionBank } from '@/kit/choice/OptionBank';
import { OptionList } from '@/kit/choice/OptionList';
import { emptyState, searchOptions } from '@/kit/choice/optionSearch';
import type { SelectOption } from '@/kit/choice/SelectOption';
import { ScrollView } from '@/kit/layout/ScrollView';
import { BottomSheet, type SheetEmpty } from '@/kit/overlays/BottomSheet';
import { Text } from '@/kit/text/Text';
import { Chip } from '../controls/Chip';
import { ChipRow } from '../controls/ChipRow';
import { parseCount } from '../controls/parseCount';
import { sampleOptions } from '../controls/sampleOptions';
import type { SheetPanel } from './sheetPanel';

const BANK_LOGO = { uri: '/bank/MERLSGS0.png' };
const CARD_NUMBER = '4000 1234 5678 9010';
const POPULAR = ['Singapore', 'China', 'Malaysia'];
const LONG_BODY_TEXTS = 14;

type SampleSheetProps = {
  panel: SheetPanel;
  isOpen: boolean;
  query: string;
  onSearch: (query: string) => void;
  picked: string | undefined;
  onPick: (value: string) => void;
  /** Takes the name of the callback that closes the sheet. */
  onEnd: (callback: string) => void;
};

/** The sheet as the panel wants it. */
export function SampleSheet({
  panel,
  isOpen,
  query,
  onSearch,
  picked,
  onPick,
  onEnd,
}: SampleSheetProps) {
  // Built from the panel's row text on every render, so a changed count shows at once. Both
  // lengths are needed below: no options at all and no hits are different empty states.
  const options = sampleOptions(parseCount(panel.rows));
  const found = searchOptions(options, query);

  const row = ({ value, label, disabled }: SelectOption) => {
    const state = {
      selected: value === picked,
      disabled,
      // A pick is reported twice: the value marks the row as selected, while the label names the
      // callback and closes the sheet.
      onPress: () => {
        onPick(value);
        onEnd(`pick ${label}`);
      },
    };
    if (panel.rowKind === 'option') return <Option label={label} {...state} />;
    // 'bank' and 'bankNumber' share one component; only the latter passes a card number, which
    // accounts for its taller row.
    const cardNumber = panel.rowKind === 'bankNumber' ? CARD_NUMBER : undefined;
    return <OptionBank bankName={label} logo={BANK_LOGO} cardNumber={cardNumber} {...state} />;
  };

  // In the two empty contents the option list is still passed as children; the sheet shows the
  // `empty` block in its place.
  return (
    <BottomSheet
      isOpen={isOpen}
      onClose={() => onEnd('close')}
      dismissible={panel.dismissible}
      title={panel.showTitle ? panel.title : undefined}
      fixed={panel.fixed}
      surface={panel.white ? 'white' : 'default'}
      search={
        panel.showSearch
          ? { value: query, onChangeText: onSearch, placeholder: panel.searchPlaceholder }
          : undefined
      }
      footer={
        panel.footer === 'none'
          ? undefined
          : {
              kind: panel.footer,
              label: panel.footerLabel,
              disabled: panel.footerDisabled,
              onPress: () => onEnd('footer'),
            }
      }
      empty={emptyOf(panel, options.length, found.length, () => onEnd('empty action'))}
      beforeList={panel.chips ? <PopularChips onEnd={onEnd} /> : undefined}
    >
      {panel.content === 'custom' ? (
        <CustomBody panel={panel} />
      ) : (
        <OptionList options={found} row={row} isFilling={panel.fixed} />
      )}
    </BottomSheet>
  );
}

function emptyOf(
  { content, emptyAction }: SheetPanel,
  optionCount: number,
  foundCount: number,
  onPress: () => void,
): SheetEmpty | undefined {
  // Without the toggle the empty state gets no button at all, rather than a disabled one.
  const action = emptyAction ? { label: '去添加', onPress } : undefined;
  switch (content) {
    case 'list':
      // The counts decide here: with 0 options the state without content appears, action included,
      // while a search without hits among 40 options gives the search state.
      return emptyState(optionCount, foundCount, { action });
    case 'custom':
      // An empty state would replace the children, so the custom body has to go without one.
      return undefined;
    case 'empty':
      return { kind: 'none', action };
    case 'empty-search':
      // Carries no action, even if `emptyAction` is on.
      return { kind: 'search' };
  }
}

function PopularChips({ onEnd }: Pick<SampleSheetProps, 'onEnd'>) {
  return (
    <View style={styles.popular}>
      <ChipRow>
        {POPULAR.map((name) => (
          <Chip key={name} label={name} onPress={() => onEnd(`chip ${name}`)} />
        ))}
      </ChipRow>
    </View>
  );
}

function CustomBody({ panel: { customBody, longBody, fixed } }: Pick<SampleSheetProps, 'panel'>) {
  // Gives 14 indices for the long body, otherwise one. The texts are all alike, so the index is
  // the only key to tell them apart.
  const texts = Array.from({ length: longBody ? LONG_BODY_TEXTS : 1 }, (_, index) => index);
  return (
    <ScrollView style={fixed ? styles.filling : styles.wrapping}>
      <View style={styles.body}>
        {texts.map((index) => (
          <Text key={index} variant="body-md">
            {customBody}
          </Text>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * In a fixed sheet the body takes all the remaining height. Otherwise it must not grow, so that
 * the sheet hugs it, but may shrink, so that it scrolls once the sheet reaches its limit. The
 * minimum of 162 plus the header of 56 makes the 218 named in the sample text; it includes the
 * padding of 20 above and below.
 */
const styles = StyleSheet.create({
  popular: { paddingHorizontal: 16 },
  filling: { flex: 1 },
  wrapping: { flexGrow: 0, flexShrink: 1 },
  body: { gap: 12, minHeight: 162, paddingHorizontal: 16, paddingVertical: 20 },
});
