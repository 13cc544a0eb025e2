/*
 * Stacks the parts of a sheet from top to bottom: header, search field, a block before the list,
 * content or empty state, and footer. The header is always drawn, the others only when given. The
 * parts are returned in a fragment, so they are laid out directly in the caller's column and share
 * its height. With `isFilling` the content or the empty state takes the height that is left, which
 * needs a parent of limited height.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MessageKey } from '@/i18n/locales';
import { Button } from '../buttons/Button';
import { MainButton } from '../buttons/MainButton';
import { EmptyStatusBlock } from '../display/EmptyStatus';
import { SearchBar } from '../inputs/SearchBar';
import { ScrollView } from '../layout/ScrollView';
import { BottomSheetHeader } from './BottomSheetHeader';

/**
 * Both kinds share this shape, but `loading` has no effect on a link.
 */
export type SheetFooter = {
  kind: 'button' | 'link';
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Of a button. */
  loading?: boolean;
};

export type SheetEmpty = {
  /** There is nothing to choose from, or the search found nothing. */
  kind: 'none' | 'search';
  /** Why there is nothing to choose from, where that is known. */
  reason?: MessageKey;
  /** Offered where there is nothing to choose from. */
  action?: { label: string; onPress: () => void };
};

export type SheetSections = {
  title?: string;
  onClose?: () => void;
  search?: { value: string; onChangeText: (text: string) => void; placeholder?: string };
  footer?: SheetFooter;
  /** Shown in place of the children. */
  empty?: SheetEmpty;
  /**
   * Stays in place above the empty state too, as `empty` replaces only the children.
   */
  beforeList?: ReactNode;
  children?: ReactNode;
};

export function BottomSheetSections({
  title,
  onClose,
  search,
  footer,
  empty,
  beforeList,
  children,
  isFilling,
}: SheetSections & { isFilling: boolean }) {
  return (
    <>
      <BottomSheetHeader title={title} onClose={onClose} />
      {search && (
        <View style={styles.search}>
          <SearchBar surface="on-sheet" {...search} />
        </View>
      )}
      {beforeList && <ScrollView style={styles.beforeList}>{beforeList}</ScrollView>}
      {empty ? (
        <View style={[styles.empty, isFilling && styles.growing]}>
          <EmptyContent {...empty} />
        </View>
      ) : (
        <View style={[styles.content, isFilling && styles.filling]}>{children}</View>
      )}
      {footer && (
        <View style={styles.footer}>
          <FooterButton {...footer} />
        </View>
      )}
    </>
  );
}

/**
 * A known `reason` becomes the title and drops the general subtitle, which might not fit it. For
 * 'search' both `reason` and `action` are ignored.
 */
function EmptyContent({ kind, reason, action }: SheetEmpty) {
  return kind === 'none' ? (
    <EmptyStatusBlock
      type="no-data"
      size="sm"
      intlKey={reason ?? 'sheet_empty_title'}
      subtitleKey={reason ? undefined : 'sheet_empty_desc'}
      action={action}
    />
  ) : (
    <EmptyStatusBlock
      type="no-data"
      size="sm"
      intlKey="sheet_search_empty_title"
      subtitleKey="sheet_search_empty_desc"
    />
  );
}

/**
 * `press` gathers `onPress`, `disabled` and `loading`. The main button takes them all, the link
 * only the first two.
 */
function FooterButton({ kind, label, ...press }: SheetFooter) {
  if (kind === 'button') {
    return <MainButton {...press}>{label}</MainButton>;
  }
  return (
    <Button variant="text" disabled={press.disabled} onPress={press.onPress}>
      {label}
    </Button>
  );
}

/** A row with the space above it. */
const LEAST_LIST = 56;

/**
 * When filling, the content starts from a height of 0 and grows, so only its `minHeight` of 56
 * keeps a row in view once the other parts have used up the space. The block before the list
 * shrinks and scrolls instead, and its `flexGrow: 0` stops the scroll view from taking spare
 * height. Content that isn't filling is as high as it needs to be, and shrinks when the sheet
 * can't grow further.
 */
const styles = StyleSheet.create({
  search: { paddingHorizontal: 16 },
  // Gives way to the list where the keyboard leaves little room.
  beforeList: { flexGrow: 0, width: '100%', marginTop: 8 },
  content: { width: '100%', flexShrink: 1, paddingHorizontal: 8 },
  empty: { paddingVertical: 40, paddingHorizontal: 20 },
  growing: { flexGrow: 1 },
  filling: { flex: 1, minHeight: LEAST_LIST },
  footer: { alignItems: 'center', padding: 16 },
});
