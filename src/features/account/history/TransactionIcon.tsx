/*
 * Draws a small round sign for a transaction's channel: a pale disc with a line drawing of the
 * same colour on it. The channel's text value picks a drawing from a table, and channels of one
 * kind share a drawing.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '@/design/colors';
import { CHANNEL } from './transactions';

type Drawing = { color: string; path: string };

const bank = {
  color: colors.brand.blue,
  path: 'M7 11l6-4l6 4zM8.5 11.5v5M13 11.5v5M17.5 11.5v5M7 19h12',
};
const card = { color: colors.brand.accent, path: 'M6.5 9h13v8.5h-13zM6.5 12h13M9 15h3' };
const code = {
  color: '#7C1A78',
  path: 'M7.5 7.5h4v4h-4zM14.5 7.5h4v4h-4zM7.5 14.5h4v4h-4zM14.5 14.5h1.5v1.5M18.5 15v3.5h-3',
};
const gateway = { color: '#22A06B', path: 'M7 10.5h10.5l-3-3M19 15.5h-10.5l3 3' };
/**
 * The outline is centred in the 26-unit square: it starts at y 6.5 and goes down 3.25, 6.5 and
 * 3.25 to 19.5, which leaves 6.5 above and below.
 */
const token = {
  color: '#EAAA08',
  path: 'M13 6.5l5.6 3.25v6.5l-5.6 3.25l-5.6-3.25v-6.5zM13 10.5v5M10.8 11.8l4.4 2.5',
};
const triangle = { color: '#275DFF', path: 'M13 7l6 11h-12zM13 11.5v3' };

const drawings: Readonly<Record<string, Drawing>> = {
  [CHANNEL.bankTransfer]: bank,
  [CHANNEL.automaticRepayment]: card,
  [CHANNEL.payNow]: code,
  [CHANNEL.manualRepayment]: card,
  [CHANNEL.cardGateway]: gateway,
  [CHANNEL.token]: token,
  [CHANNEL.betweenAccounts]: card,
  [CHANNEL.overseasTransfer]: bank,
  [CHANNEL.walletToken]: token,
  [CHANNEL.cryptoGateway]: triangle,
};

/**
 * Size and view box are both 26, so path units equal layout units. The disc's centre and radius of
 * 13 are half of it, and the paths are drawn for it too: change them together.
 */
const SIDE = 26;

/** The way that the money went, in one sign. An unknown way leaves its place empty. */
export function TransactionIcon({ channel }: { channel: string | undefined }) {
  const drawing = drawings[channel ?? ''];
  return (
    <Svg width={SIDE} height={SIDE} viewBox={`0 0 ${SIDE} ${SIDE}`}>
      {drawing && (
        <>
          <Circle cx={13} cy={13} r={13} fill={drawing.color} fillOpacity={0.12} />
          <Path
            d={drawing.path}
            fill="none"
            stroke={drawing.color}
            strokeWidth={1.4}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </>
      )}
    </Svg>
  );
}
