/*
 * Checks the select sheet's layout rules by calling them directly, then its picking, searching and
 * closing on a rendered sheet. The bottom sheet is mocked by one that stores its latest props in
 * `sheet`, so the tests read layout, search, empty state and footer from there and press only the
 * rows on screen. The sheet is opened and closed by rendering again with another `isOpen`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { BottomSheet } from '../overlays/BottomSheet';
import type { SelectOption } from './SelectOption';
import { SelectSheet, type SelectSheetProps } from './SelectSheet';
import { computeSheetPolicy } from './sheetPolicy';

let sheet: ComponentProps<typeof BottomSheet>;
jest.mock('../overlays/BottomSheet', () => ({
  BottomSheet: (props: typeof sheet) => {
    sheet = props;
    return props.isOpen && !props.empty ? props.children : null;
  },
}));
jest.mock('@/i18n/useLocalization', () => ({
  useLocalization: () => ({ t: (_: string, { count }: { count: string }) => `Confirm (${count})` }),
}));

describe('the layout of a select sheet', () => {
  // Rows are 44 high: 14 make 616 of the window's 800 and leave the height free, 15 make 660 and
  // fix it. Search begins at 28 rows, or already at 27 with a bottom inset of 20. A window of
  // height 0 gives neither.
  it.each([
    [{ itemCount: 14 }, { fixed: false, showSearch: false }],
    [
      { itemCount: 13, footer: 'button' as const },
      { fixed: false, showSearch: false },
    ],
    [{ itemCount: 15 }, { fixed: true, showSearch: false }],
    [{ itemCount: 27 }, { fixed: true, showSearch: false }],
    [
      { itemCount: 27, bottomInset: 20 },
      { fixed: true, showSearch: true },
    ],
    [{ itemCount: 28 }, { fixed: true, showSearch: true }],
    [
      { itemCount: 28, windowHeight: 0 },
      { fixed: false, showSearch: false },
    ],
  ])('%j in a window of 800', (contents, policy) => {
    const usual = { rowHeight: 44, windowHeight: 800, bottomInset: 0 };
    expect(computeSheetPolicy({ ...usual, ...contents })).toMatchObject(policy);
  });
});

const options = (count: number): SelectOption[] =>
  Array.from({ length: count }, (_, index) => ({ value: `${index}`, label: `Row ${index}` }));

/**
 * These mocks are shared between the tests, so a test that counts calls brings its own.
 */
const closed = { isOpen: false, onClose: jest.fn(), onChange: jest.fn(), options: options(5) };

describe('SelectSheet', () => {
  it('keeps the layout it opened with, unless there was nothing to lay out', () => {
    render(<SelectSheet {...closed} isOpen />);
    screen.rerender(<SelectSheet {...closed} isOpen options={options(100)} />);
    expect(sheet.fixed).toBe(false);

    screen.rerender(<SelectSheet {...closed} options={[]} />);
    screen.rerender(<SelectSheet {...closed} isOpen options={[]} />);
    expect(sheet.empty?.kind).toBe('none');
    // The layout was kept for 0 options, so the first real list may replace it, and 100 rows fix
    // the height.
    screen.rerender(<SelectSheet {...closed} isOpen options={options(100)} />);
    expect(sheet).toMatchObject({ fixed: true, empty: undefined });
  });

  it('finds options by label and keyword, and starts a search afresh at each opening', () => {
    // Over a hundred options, so that the sheet offers a search at all.
    const countries = [
      { value: 'SG', label: 'Singapore', keywords: ['65'] },
      { value: 'MY', label: 'Malaysia', keywords: ['60'] },
      ...options(100),
    ];
    const search = (text: string) => act(() => sheet.search?.onChangeText(text));
    render(<SelectSheet {...closed} isOpen options={countries} />);

    search(' SING ');
    expect(screen.queryByText('Malaysia')).toBeNull();
    expect(screen.getByText('Singapore')).toBeTruthy();
    search('60');
    expect(screen.getByText('Malaysia')).toBeTruthy();
    search('nowhere');
    expect(sheet.empty?.kind).toBe('search');

    screen.rerender(<SelectSheet {...closed} options={countries} />);
    screen.rerender(<SelectSheet {...closed} isOpen options={countries} />);
    expect(sheet.search?.value).toBe('');
  });

  it('hands over a single pick and closes', () => {
    const onChange = jest.fn();
    const onClose = jest.fn();
    render(<SelectSheet {...closed} isOpen onChange={onChange} onClose={onClose} />);

    fireEvent.press(screen.getByText('Row 3'));
    expect(onChange).toHaveBeenCalledWith('3');
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  it('hands over several picks only when they are confirmed', () => {
    const onChange = jest.fn();
    const multi: SelectSheetProps = { ...closed, mode: 'multi', value: ['4'], onChange };
    const pickTwo = () => {
      fireEvent.press(screen.getByText('Row 2'));
      fireEvent.press(screen.getByText('Row 0'));
    };
    render(<SelectSheet {...multi} isOpen />);

    pickTwo();
    expect(sheet.footer?.label).toBe('Confirm (3)');
    screen.rerender(<SelectSheet {...multi} />);
    expect(onChange).not.toHaveBeenCalled();

    screen.rerender(<SelectSheet {...multi} isOpen />);
    // Back to the one value passed in: closing dropped the two unconfirmed picks.
    expect(sheet.footer?.label).toBe('Confirm (1)');
    // On a slow phone nothing is drawn between the last pick and the button.
    act(() => {
      // Both presses and the confirmation run before the next render, with the handlers of the
      // render that knew only `4`. The picks must therefore come from `getPicks` and not from that
      // render's `picks`; they keep the order of picking.
      pickTwo();
      sheet.footer?.onPress?.();
    });
    expect(onChange).toHaveBeenCalledWith(['4', '2', '0']);
  });
});
