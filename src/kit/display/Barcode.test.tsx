import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Barcode, type BarcodeProps } from './Barcode';
import { drawPattern } from './barcodeDrawing';
import { code128 } from './code128';

/** Start, data, check and stop symbols, read off the standard's table. */
test.each([
  // C, 12, 34, 82
  ['1234', '11010011100 10110011100 10001011000 10010011110 1100011101011'],
  // B, A, a, change to C, 12, 97
  ['Aa12', '11010010000 10100011000 10010110000 10111011110 10110011100 11110101000 1100011101011'],
  // A, tab, 73, which is the tab's own symbol
  ['\t', '11010000100 10000110100 10000110100 1100011101011'],
])('encodes %j in the fewest symbols', (text, pattern) => {
  expect(code128.encode(text).join(' ')).toBe(pattern);
});

test('merges bars within a segment, never across two', () => {
  expect(drawPattern('11011', 2, 52)).toEqual({ path: 'M0 0h4v52h-4zM6 0h4v52h-4z', width: 10 });
  expect(drawPattern(['011', ['110', '']], 2, 9)).toEqual({
    path: 'M2 0h4v9h-4zM6 0h4v9h-4z',
    width: 12,
  });
});

test('becomes narrower where it may not be as wide as it would', () => {
  const boxWidth = (props: Partial<BarcodeProps>) => {
    render(<Barcode value="1234" {...props} />);
    const box = screen.toJSON();
    return box && !Array.isArray(box) ? StyleSheet.flatten(box.props.style).width : undefined;
  };
  // Three data and check symbols and the start of 11 modules each, and the stop of 13.
  expect([{}, { maxWidth: 100 }, { maxWidth: 400 }].map(boxWidth)).toEqual([114, 100, 114]);
});

test('draws nothing of a value that it cannot encode, and says why once', () => {
  const onError = jest.fn();
  const draw = (props: Partial<BarcodeProps>) => (
    <Barcode value="1234" {...props} onError={(error) => onError(String(error))} />
  );
  const { rerender } = render(draw({ value: '' }));
  rerender(draw({ value: '', maxWidth: 50 }));
  rerender(draw({ format: 'toString' }));
  rerender(draw({ value: '卡' }));

  expect(screen.toJSON()).toBeNull();
  expect(onError.mock.calls.flat()).toEqual([
    'Error: Barcode value must be a non-empty string',
    'Error: Invalid barcode format: toString',
    'Error: Invalid barcode value for selected format',
  ]);
});
