import { G, Mask, Path, Rect } from 'react-native-svg';
import { colors } from '../colors';
import { useDrawingIds } from '../useDrawingIds';
import { makeFrameIcon, type Shape, Shapes } from './makeIcon';

const BOX_24 = '0 0 24 24';
const BOX_20 = '0 0 20 20';
const BOX_16 = '0 0 16 16';

/** The weight of every line on the 24-unit grid. */
const LINE = {
  fill: 'none',
  strokeWidth: 1.75,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

const logoLetters = [
  'M157 19a27 27 0 0 1 13-16a27 27 0 0 1 39 32l-78 268a27 27 0 0 1-52 0l-78-268a27 27 0 0 1 18-34a27 27 0 0 1 34 18l52 179z',
  'M294 134h49a27 27 0 0 1 27 27a27 27 0 0 1-27 27h-49v80h63a27 27 0 0 1 27 27a27 27 0 0 1-27 27h-90a27 27 0 0 1-27-27v-268a27 27 0 0 1 27-27h90a27 27 0 0 1 27 27a27 27 0 0 1-27 27h-63z',
  'M531 268a27 27 0 0 1 27 27a27 27 0 0 1-27 27h-90a27 27 0 0 1-27-27v-268a27 27 0 0 1 27-27a27 27 0 0 1 27 27v241z',
  'M645 114a27 27 0 0 1 2-2l93-103a27 27 0 0 1 19-9a27 27 0 0 1 21 45l-81 89l86 147a27 27 0 0 1-9 37a27 27 0 0 1-37-9l-78-132l-16 18v100a27 27 0 0 1-27 27a27 27 0 0 1-27-27v-268a27 27 0 0 1 27-27a27 27 0 0 1 27 27v87z',
];

function logo(fill: string): Shape[] {
  return logoLetters.map((d) => ({ d, fill }));
}

const LOGO_FRAME = { viewBox: '0 0 789 322', width: 49, height: 20 };

export const GrayLogoIcon = makeFrameIcon('GrayLogoIcon', LOGO_FRAME, () => (
  <G opacity="0.5">
    <Shapes shapes={logo(colors.icon.secondary)} />
  </G>
));

export const WhiteLogoIcon = makeFrameIcon(
  'WhiteLogoIcon',
  { ...LOGO_FRAME, fill: 'none' },
  logo(colors.icon.onPrimary),
);

export const SpendRewardsGift = makeFrameIcon('SpendRewardsGift', { viewBox: BOX_20 }, [
  {
    d: 'M10.27 3.41a2.65 2.65 0 0 1 1.24-1.41a2.65 2.65 0 0 1 3.87 2.65q-.07 .57-.34 1.04h1.46a1.81 1.81 0 0 1 1.81 1.81v1.67a1.81 1.81 0 0 1-.53 1.28q-.42 .42-.97 .5v4.72a2.65 2.65 0 0 1-2.64 2.64h-8.34a2.65 2.65 0 0 1-2.64-2.64v-4.72q-.55-.08-.97-.5a1.81 1.81 0 0 1-.53-1.28v-1.67a1.81 1.81 0 0 1 1.81-1.81h1.46q-.27-.47-.34-1.04a2.65 2.65 0 0 1 .45-1.82a2.65 2.65 0 0 1 4.66 .58l.27 .74zM8.95 5.52l-.59-1.6a1.19 1.19 0 0 0-2.09-.26a1.19 1.19 0 0 0 .98 1.86zM12.75 5.52a1.19 1.19 0 0 0 .98-1.86a1.19 1.19 0 0 0-2.09 .26l-.59 1.6h1.7zM9.27 7.15h-5.77a.35 .35 0 0 0-.35 .35v1.67a.35 .35 0 0 0 .35 .35h5.77zM16.5 9.52a.35 .35 0 0 0 .35-.35v-1.67a.35 .35 0 0 0-.35-.35h-5.77v2.37zM9.27 10.98h-4.62v4.69a1.19 1.19 0 0 0 1.18 1.18h3.44zM14.17 16.85a1.19 1.19 0 0 0 1.18-1.18v-4.69h-4.62v5.87z',
  },
]);

export const BackArrow = makeFrameIcon('BackArrow', { viewBox: '20 10 24 24' }, [
  {
    d: 'M40 21.13a.88 .88 0 0 1 .88 .87a.88 .88 0 0 1-.88 .88h-13.99l5.31 5.3a.88 .88 0 0 1 0 1.24a.87 .87 0 0 1-1.24 0l-6.8-6.8a.87 .87 0 0 1 0-1.24l6.8-6.8a.87 .87 0 0 1 .62-.26a.88 .88 0 0 1 .62 1.5l-5.31 5.31z',
  },
]);

export const CreditCardSelectedIcon = makeFrameIcon('CreditCardSelectedIcon', { viewBox: BOX_24 }, [
  {
    d: 'M17.8 2.9a2.8 2.8 0 0 1 2.8 2.8h-14.3a3.3 3.3 0 0 0-3.3 3.3v7.2a2.8 2.8 0 0 1-1.5-2.5v-8a2.8 2.8 0 0 1 2.8-2.8h13.5z',
    fill: colors.icon.brand,
    opacity: 0.4,
  },
  {
    d: 'M20 7.1a2.8 2.8 0 0 1 2.8 2.8v.5h-18.8v-.5a2.8 2.8 0 0 1 2.8-2.8h13.2z',
    fill: colors.icon.brand,
  },
  {
    d: 'M22.8 18.3a2.8 2.8 0 0 1-2.8 2.8h-13.2a2.8 2.8 0 0 1-2.8-2.8v-6.1h18.8zM8 14.3a1.7 1.7 0 0 0-1.7 1.7v1.3a1.7 1.7 0 0 0 1.7 1.7h3.4a1.7 1.7 0 0 0 1.7-1.7v-1.3a1.7 1.7 0 0 0-1.7-1.7h-3.4z',
    fill: colors.icon.brand,
  },
  {
    d: 'M10.8 15.7a.9 .9 0 0 1 .9 .9v.1a.9 .9 0 0 1-.9 .9h-2.2a.9 .9 0 0 1-.9-.9v-.1a.9 .9 0 0 1 .9-.9h2.2z',
    fill: colors.icon.brand,
  },
]);

export const CreditCardUnselectedIcon = makeFrameIcon(
  'CreditCardUnselectedIcon',
  { viewBox: BOX_24 },
  [
    {
      ...LINE,
      d: 'M5.6 5.25h14.8a2.6 2.6 0 0 1 2.6 2.6v10.3a2.6 2.6 0 0 1-2.6 2.6H5.6a2.6 2.6 0 0 1-2.6-2.6V7.85a2.6 2.6 0 0 1 2.6-2.6z',
      stroke: colors.icon.default,
    },
    { ...LINE, d: 'M.9 14.4V4.7a2.6 2.6 0 0 1 2.6-2.6h13.7', stroke: colors.icon.default },
    {
      d: 'M6.9 14.82h3.4a.88 .88 0 0 1 .88 .88a.88 .88 0 0 1-.88 .88h-3.4a.88 .88 0 0 1-.87-.88a.88 .88 0 0 1 .87-.88z',
      fill: colors.icon.default,
    },
    {
      d: 'M13.8 14.82h1.5a.87 .87 0 0 1 .87 .88a.88 .88 0 0 1-.87 .88h-1.5a.88 .88 0 0 1-.87-.88a.88 .88 0 0 1 .87-.88z',
      fill: colors.icon.default,
    },
    { ...LINE, d: 'M3 9H23', stroke: colors.icon.default },
  ],
);

export const ProfileSelectedIcon = makeFrameIcon('ProfileSelectedIcon', { viewBox: BOX_24 }, [
  {
    d: 'M12 2.5a4.7 4.7 0 0 1 4.7 4.7a4.7 4.7 0 0 1-8.02 3.32a4.7 4.7 0 0 1 3.32-8.02z',
    fill: '#ADC2FF',
    opacity: 0.4,
  },
  {
    d: 'M3.5 20.7c0-4.4 3.82-7 8.5-7c4.67 0 8.5 2.6 8.5 7a1.1 1.1 0 0 1-1.1 1.1h-14.8a1.1 1.1 0 0 1-1.1-1.1z',
    fill: colors.icon.brand,
  },
]);

export const ProfileUnselectedIcon = makeFrameIcon('ProfileUnselectedIcon', { viewBox: BOX_24 }, [
  { ...LINE, d: 'M12 3.3a3.9 3.9 0 1 1 0 7.8a3.9 3.9 0 0 1 0-7.8z', stroke: colors.icon.default },
  {
    ...LINE,
    d: 'M4.4 19.8c0-2.5 3.42-5.1 7.6-5.1c4.18 0 7.6 2.6 7.6 5.1a1.1 1.1 0 0 1-1.1 1.1h-13a1.1 1.1 0 0 1-1.1-1.1z',
    fill: colors.icon.default,
    stroke: colors.icon.default,
  },
]);

export const SelIcon = makeFrameIcon(
  'SelIcon',
  { viewBox: '0 0 18 18', width: 18, height: 18, fill: 'none', color: 'icon-on-primary' },
  () => (
    <>
      <Rect x={0.5} y={0.5} width={17} height={17} rx={8.5} fill="white" />
      <Rect x={0.5} y={0.5} width={17} height={17} rx={8.5} stroke={colors.icon.brand} />
      <Rect x={4} y={4} width={10} height={10} rx={5} fill={colors.icon.brand} />
    </>
  ),
);

export const HomeVirtualServiceIcon = makeFrameIcon(
  'HomeVirtualServiceIcon',
  { viewBox: '0 0 37 37' },
  [
    {
      d: 'M12.5 6h15a4 4 0 0 1 4 4v7a4 4 0 0 1-4 4h-15a4 4 0 0 1-4-4v-7a4 4 0 0 1 4-4z',
      fill: '#6690FF',
    },
    {
      d: 'M24.5 10.5a4.5 4.5 0 0 1 4.5 4.5v10a4.5 4.5 0 0 1-4.5 4.5h-16a4.5 4.5 0 0 1-4.5-4.5v-10a4.5 4.5 0 0 1 4.5-4.5h16z',
      fill: colors.icon.brand,
    },
    {
      d: 'M9 22.5h6.5a1.3 1.3 0 0 1 1.3 1.3a1.3 1.3 0 0 1-1.3 1.3h-6.5a1.3 1.3 0 0 1-1.3-1.3a1.3 1.3 0 0 1 1.3-1.3z',
      fill: '#6690FF',
    },
    { ...LINE, d: 'M9 16.5h15', strokeWidth: 2.6, stroke: 'white' },
    { d: 'M21.5 27a6 6 0 0 1 6-6a6 6 0 0 1 6 6a6 6 0 0 1-6 6a6 6 0 0 1-6-6z', fill: '#FFC107' },
    {
      d: 'M30.96 17.86a1.9 1.9 0 0 1 2.68 0a1.9 1.9 0 0 1-1.34 3.24a1.9 1.9 0 0 1-1.34-3.24z',
      fill: '#FFC107',
    },
  ],
);

const bellBody =
  'M6.77 3.97a7.4 7.4 0 0 1 12.63 5.23v3.3l1.8 3.4a1.8 1.8 0 0 1-1.6 2.6h-15.2a1.8 1.8 0 0 1-1.6-2.6l1.8-3.4v-3.3a7.4 7.4 0 0 1 2.17-5.23z';

/** The mask keeps the inner half of the bell's broad outline, so that its edge stays true. */
function RingDrawing() {
  const { id, url } = useDrawingIds();
  return (
    <>
      <Mask id={id('inside')} maskUnits="userSpaceOnUse" x={0} y={0} width={24} height={24}>
        <Path d={bellBody} fill="white" />
      </Mask>
      <Path
        mask={url('inside')}
        d="M18.47 2.73a9.15 9.15 0 0 1 2.68 6.47v2.87l1.6 3.01a1.74 1.74 0 0 1 .02 .04a3.57 3.57 0 0 1-3.17 5.13h-15.21a3.55 3.55 0 0 1-3.16-5.13a1.75 1.75 0 0 1 .02-.04l1.6-3.01v-2.87a9.15 9.15 0 0 1 15.62-6.47zM8 5.2a5.65 5.65 0 0 0-1.65 4v3.3a1.75 1.75 0 0 1-.2 .82l-1.79 3.36a.05 .05 0 0 0 .05 .07h15.19q.02 0 .03-.02a.05 .05 0 0 0 .01-.05l-1.79-3.36a1.75 1.75 0 0 1-.2-.82v-3.3a5.65 5.65 0 0 0-9.65-4z"
      />
      <Path d="M12 20.79a1.73 1.73 0 0 0 1.39-.71a.88 .88 0 0 1 1.23-.19a.88 .88 0 0 1 .19 1.23a3.48 3.48 0 0 1-5.62 0a.87 .87 0 0 1-.15-.65a.88 .88 0 0 1 1.57-.39a1.73 1.73 0 0 0 1.39 .71z" />
    </>
  );
}

export const RingIcon = makeFrameIcon('RingIcon', { viewBox: BOX_24 }, () => <RingDrawing />);

export const ApplyMenuIcon = makeFrameIcon(
  'ApplyMenuIcon',
  { viewBox: '0 0 38 18', width: 38, height: 18 },
  () => (
    <>
      <Rect
        x={0.5}
        y={0.5}
        width={37}
        height={17}
        rx={8.5}
        fill={colors.icon.brand}
        stroke="#E3FAFF"
      />
      {[16, 20, 24].map((x) => (
        <Rect
          key={x}
          x={x}
          y={4}
          width={10}
          height={2}
          rx={1}
          transform={`rotate(90 ${x} 4)`}
          fill="#ACF0FF"
        />
      ))}
    </>
  ),
);

export const DownArrowIcon = makeFrameIcon(
  'DownArrowIcon',
  { viewBox: '0 0 12 4', width: 12, height: 4, fill: 'none' },
  [{ d: 'M0 0h12L7.1 3.6a1.8 1.8 0 0 1-2.2 0z', fill: '#FFEAC7' }],
);

export const VersionIcon = makeFrameIcon('VersionIcon', { viewBox: BOX_24 }, [
  {
    d: 'M7.45 2.25h9.1a5.2 5.2 0 0 1 5.2 5.2v9.1a5.2 5.2 0 0 1-5.2 5.2h-9.1a5.2 5.2 0 0 1-5.2-5.2v-9.1a5.2 5.2 0 0 1 5.2-5.2zM8.8 7.57a1 1 0 0 0-.57-.51a1 1 0 0 0-1.23 1.37l4.1 8.5a1 1 0 0 0 1.8 0l4.1-8.5a1 1 0 0 0-.47-1.33a1 1 0 0 0-1.33 .47l-3.2 6.63l-3.2-6.63z',
    fill: colors.icon.default,
  },
]);

export const CheckedIcon = makeFrameIcon('CheckedIcon', { viewBox: '0 0 18 14.5' }, ({ fill }) => (
  <Path
    d="M15.78 1.31a1 1 0 0 1 1.41-.03a1 1 0 0 1 .03 1.41l-10 10.4a1 1 0 0 1-1.43 .02l-5-5a1 1 0 0 1 0-1.42a1 1 0 0 1 1.42 0l4.28 4.28z"
    fill={fill}
  />
));

export const TopUpIcon = makeFrameIcon('TopUpIcon', { viewBox: BOX_24 }, [
  {
    d: 'M20.23 11v-.37h-16.45v5.87a1.72 1.72 0 0 0 1.72 1.73h6a.88 .88 0 0 1 .88 .87a.88 .88 0 0 1-.88 .88h-6a3.48 3.48 0 0 1-3.47-3.48v-9a3.47 3.47 0 0 1 3.47-3.47h13a3.48 3.48 0 0 1 3.48 3.47v3.5a.88 .88 0 0 1-.88 .88a.88 .88 0 0 1-.87-.88zM20.23 7.5a1.73 1.73 0 0 0-1.73-1.72h-13a1.72 1.72 0 0 0-1.72 1.72v1.38h16.45v-1.38zM18.98 14v2.63h2.62a.88 .88 0 0 1 .88 .87a.88 .88 0 0 1-.88 .88h-2.62v2.62a.88 .88 0 0 1-.88 .88a.88 .88 0 0 1-.87-.88v-2.62h-2.63a.88 .88 0 0 1-.87-.88a.88 .88 0 0 1 .87-.87h2.63v-2.63a.88 .88 0 0 1 .87-.87a.88 .88 0 0 1 .88 .87z',
    fill: 'white',
  },
]);

export const FilterIcon = makeFrameIcon('FilterIcon', { viewBox: BOX_20 }, [
  {
    d: 'M16.75 2.69a.73 .73 0 0 1 .57 1.18l-5.01 6.38v4.58a.73 .73 0 0 1-.36 .63l-3.17 1.84a.73 .73 0 0 1-1.09-.63v-6.42l-5.01-6.38a.73 .73 0 0 1 .57-1.18h13.5zM4.75 4.15l4.24 5.4a.73 .73 0 0 1 .16 .45v5.4l1.7-.99v-4.41a.73 .73 0 0 1 .16-.45l4.24-5.4z',
  },
]);

export const ArrowAddIcon = makeFrameIcon('ArrowAddIcon', { viewBox: BOX_16 }, [
  {
    d: 'M12.49 4.86a5.48 5.48 0 0 0-9.88 4.33a5.5 5.5 0 0 0 10.32 1.25a5.5 5.5 0 0 0 .55-2.44a.58 .58 0 0 1 1-.41a.58 .58 0 0 1 .17 .41a6.67 6.67 0 0 1-11.62 4.48a6.67 6.67 0 0 1 6.09-11.02a6.67 6.67 0 0 1 4.08 2.42l.15-1.34a.58 .58 0 0 1 1.04-.3a.58 .58 0 0 1 .12 .42l-.33 3a.58 .58 0 0 1-.66 .52l-3-.4a.58 .58 0 0 1-.5-.66a.58 .58 0 0 1 .66-.5z',
  },
  {
    d: 'M10.53 7.42a.58 .58 0 0 1 .59 .58a.58 .58 0 0 1-.59 .58h-1.95v1.95a.58 .58 0 0 1-.58 .59a.58 .58 0 0 1-.58-.59v-1.95h-1.95a.58 .58 0 0 1-.59-.58a.58 .58 0 0 1 .59-.58h1.95v-1.95a.58 .58 0 0 1 .58-.59a.58 .58 0 0 1 .58 .59v1.95z',
  },
]);

export const TessaryMark = makeFrameIcon('TessaryMark', { viewBox: '0 0 19 12' }, [
  { d: 'M6 0h7a6 6 0 0 1 6 6a6 6 0 0 1-6 6h-7a6 6 0 0 1-6-6a6 6 0 0 1 6-6z', fill: '#FF8E40' },
  {
    d: 'M6.3 2.65h6.4a.85 .85 0 0 1 .85 .85a.85 .85 0 0 1-.85 .85h-6.4a.85 .85 0 0 1-.85-.85a.85 .85 0 0 1 .85-.85z',
    fill: colors.brand.deepBlue,
  },
  {
    d: 'M10.35 3.5v5.2a.85 .85 0 0 1-.85 .85a.85 .85 0 0 1-.85-.85v-5.2a.85 .85 0 0 1 .85-.85a.85 .85 0 0 1 .85 .85z',
    fill: colors.brand.deepBlue,
  },
]);

export const CardBlockIcon = makeFrameIcon('CardBlockIcon', { viewBox: BOX_24 }, [
  {
    d: 'M20.23 8.5v-1a1.72 1.72 0 0 0-1.73-1.72h-13a1.73 1.73 0 0 0-1.72 1.72v1.38h8.22a.88 .88 0 0 1 .88 .87a.88 .88 0 0 1-.88 .88h-8.22v5.87a1.72 1.72 0 0 0 1.72 1.73h4.5a.88 .88 0 0 1 .88 .87a.88 .88 0 0 1-.88 .88h-4.5a3.48 3.48 0 0 1-3.47-3.48v-9a3.47 3.47 0 0 1 3.47-3.47h13a3.48 3.48 0 0 1 3.48 3.47v1a.88 .88 0 0 1-.88 .88a.88 .88 0 0 1-.87-.88zM14.4 15.14v-1.34a3.3 3.3 0 0 1 5.63-2.33a3.3 3.3 0 0 1 .97 2.33v1.34a1.9 1.9 0 0 1 1.5 1.86v3.5a1.9 1.9 0 0 1-1.9 1.9h-5.8a1.9 1.9 0 0 1-1.9-1.9v-3.5a1.9 1.9 0 0 1 1.5-1.86zM19.4 15.1v-1.3a1.7 1.7 0 0 0-2.9-1.2a1.7 1.7 0 0 0-.5 1.2v1.3zM18.45 18.1a.75 .75 0 0 0-.75-.75a.75 .75 0 0 0-.75 .75v1.3a.75 .75 0 0 0 .75 .75a.75 .75 0 0 0 .75-.75v-1.3z',
    fill: colors.icon.onPrimary,
  },
]);

export const JieSuoIcon = makeFrameIcon('JieSuoIcon', { viewBox: '0 0 14 14' }, [
  {
    d: 'M4 4.03a3 3 0 0 1 5.78-1.11a.61 .61 0 0 1 0 .47a.61 .61 0 0 1-1.13-.01a1.77 1.77 0 0 0-3.43 .65v1.8h4.7a1.6 1.6 0 0 1 1.6 1.61v3.64a1.6 1.6 0 0 1-1.6 1.61h-5.84a1.6 1.6 0 0 1-1.6-1.61v-3.64a1.6 1.6 0 0 1 1.52-1.6v-1.81zM6.13 8.52a.88 .88 0 0 0 .4 .74v.95a.47 .47 0 0 0 .47 .46a.47 .47 0 0 0 .47-.46v-.95a.88 .88 0 0 0-.47-1.62a.87 .87 0 0 0-.87 .88z',
    fill: '#BFC6D3',
  },
]);

export const SuoDingIcon = makeFrameIcon('SuoDingIcon', { viewBox: '0 0 14 14' }, [
  {
    d: 'M4 4.32a3 3 0 0 1 .88-2.13a3 3 0 0 1 5.12 2.13v1.52a1.6 1.6 0 0 1 1.52 1.6v3.64a1.6 1.6 0 0 1-1.6 1.61h-5.84a1.6 1.6 0 0 1-1.6-1.61v-3.64a1.6 1.6 0 0 1 1.52-1.6v-1.52zM8.78 4.32a1.78 1.78 0 0 0-.52-1.26a1.78 1.78 0 0 0-3.04 1.26v1.51h3.56zM6.13 8.52a.88 .88 0 0 0 .4 .74v.95a.47 .47 0 0 0 .47 .46a.47 .47 0 0 0 .47-.46v-.95a.88 .88 0 0 0-.47-1.62a.87 .87 0 0 0-.87 .88z',
    fill: '#FF8E40',
  },
]);

export const RightArrow = makeFrameIcon('RightArrow', { viewBox: '0 0 12 12' }, ({ color }) => (
  <G opacity="0.8">
    <Path d="M6 0a6 6 0 1 1 0 12A6 6 0 0 1 6 0z" fill="white" />
    <Path
      d="M8.75 5.65a.5 .5 0 0 1 0 .7l-2.2 2.2a.5 .5 0 0 1-.35 .15a.5 .5 0 0 1-.35-.85l1.34-1.35h-3.69a.5 .5 0 0 1-.5-.5a.5 .5 0 0 1 .5-.5h3.69l-1.34-1.35a.5 .5 0 0 1 0-.7a.5 .5 0 0 1 .7 0l2.2 2.2z"
      fill={color}
    />
  </G>
));

export const ArrowRightCircle = makeFrameIcon('ArrowRightCircle', { viewBox: BOX_24 }, [
  {
    d: 'M2.7 8.32a10 10 0 0 1 5.62-5.62a10 10 0 0 1 10.75 16.37a10 10 0 0 1-16.37-10.75zM6.17 17.83a8.25 8.25 0 0 0 11.66 0a8.25 8.25 0 0 0-5.83-14.08a8.25 8.25 0 0 0-5.83 14.08z',
  },
  {
    d: 'M16.97 11.38a.88 .88 0 0 1 0 1.24l-3.6 3.6a.87 .87 0 0 1-.62 .26a.88 .88 0 0 1-.62-1.5l2.11-2.1h-6.64a.88 .88 0 0 1-.88-.88a.88 .88 0 0 1 .88-.87h6.64l-2.11-2.11a.88 .88 0 0 1 0-1.24a.87 .87 0 0 1 1.24 0l3.6 3.6z',
  },
]);

export const PaySelectedIcon = makeFrameIcon('PaySelectedIcon', { viewBox: '0 0 22 22' }, [
  {
    d: 'M1.1 4.5a3.8 3.8 0 0 1 3.8-3.8h2.2a.8 .8 0 0 1 .8 .8a.8 .8 0 0 1-.8 .8h-2.2a2.2 2.2 0 0 0-2.2 2.2v2.2a.8 .8 0 0 1-.8 .8a.8 .8 0 0 1-.8-.8v-2.2zM15.86 .7a3.8 3.8 0 0 1 3.8 3.8v2.2a.8 .8 0 0 1-.8 .8a.8 .8 0 0 1-.8-.8v-2.2a2.2 2.2 0 0 0-2.2-2.2h-2.2a.8 .8 0 0 1-.8-.8a.8 .8 0 0 1 .8-.8h2.2zM4.9 19.3a3.8 3.8 0 0 1-3.8-3.8v-2.2a.8 .8 0 0 1 .8-.8a.8 .8 0 0 1 .8 .8v2.2a2.2 2.2 0 0 0 2.2 2.2h2.2a.8 .8 0 0 1 .8 .8a.8 .8 0 0 1-.8 .8h-2.2zM19.66 15.5a3.8 3.8 0 0 1-3.8 3.8h-2.2a.8 .8 0 0 1-.8-.8a.8 .8 0 0 1 .8-.8h2.2a2.2 2.2 0 0 0 2.2-2.2v-2.2a.8 .8 0 0 1 .8-.8a.8 .8 0 0 1 .8 .8v2.2z',
    fill: colors.icon.brand,
  },
  { ...LINE, d: 'M3 10H17.7593', strokeWidth: 1.6, stroke: colors.icon.brand },
]);

export const PayUnselectedIcon = makeFrameIcon('PayUnselectedIcon', { viewBox: '0 -3 24 27' }, [
  {
    d: 'M1.22 5a3.8 3.8 0 0 1 3.8-3.8h2.2a.8 .8 0 0 1 .8 .8a.8 .8 0 0 1-.8 .8h-2.2a2.2 2.2 0 0 0-2.2 2.2v2.2a.8 .8 0 0 1-.8 .8a.8 .8 0 0 1-.8-.8v-2.2zM15.98 1.2a3.8 3.8 0 0 1 3.8 3.8v2.2a.8 .8 0 0 1-.8 .8a.8 .8 0 0 1-.8-.8v-2.2a2.2 2.2 0 0 0-2.2-2.2h-2.2a.8 .8 0 0 1-.8-.8a.8 .8 0 0 1 .8-.8h2.2zM5.02 19.8a3.8 3.8 0 0 1-3.8-3.8v-2.2a.8 .8 0 0 1 .8-.8a.8 .8 0 0 1 .8 .8v2.2a2.2 2.2 0 0 0 2.2 2.2h2.2a.8 .8 0 0 1 .8 .8a.8 .8 0 0 1-.8 .8h-2.2zM19.78 16a3.8 3.8 0 0 1-3.8 3.8h-2.2a.8 .8 0 0 1-.8-.8a.8 .8 0 0 1 .8-.8h2.2a2.2 2.2 0 0 0 2.2-2.2v-2.2a.8 .8 0 0 1 .8-.8a.8 .8 0 0 1 .8 .8v2.2z',
    fill: colors.icon.default,
  },
  { ...LINE, d: 'M3.12109 10.5002H17.8804', strokeWidth: 1.6, stroke: colors.icon.default },
]);

export const ReceiveUnselectedIcon = makeFrameIcon('ReceiveUnselectedIcon', { viewBox: BOX_24 }, [
  {
    d: 'M18.3 6.03a3.67 3.67 0 0 1 3.67 3.67v8.2a3.67 3.67 0 0 1-3.67 3.67h-12.6a3.67 3.67 0 0 1-3.68-3.67v-8.2a3.67 3.67 0 0 1 3.68-3.67h12.6zM4.34 8.34a1.93 1.93 0 0 0-.57 1.36v8.2a1.92 1.92 0 0 0 1.93 1.92h12.6a1.92 1.92 0 0 0 1.92-1.92v-8.2a1.93 1.93 0 0 0-1.92-1.92l-12.6-.01a1.92 1.92 0 0 0-1.36 .57z',
    fill: colors.icon.default,
  },
  {
    d: 'M14.94 2.47a2.48 2.48 0 0 1 3.23 2.4v1.93a.88 .88 0 0 1-.87 .88a.88 .88 0 0 1-.88-.88l.01-1.97a.72 .72 0 0 0-.96-.7a.87 .87 0 0 1-.01 .01l-10.5 3.2a.88 .88 0 0 1-1.1-.58a.88 .88 0 0 1 .58-1.1l10.5-3.19z',
    fill: colors.icon.default,
  },
  {
    d: 'M16.8 12.38a1.43 1.43 0 0 0-1.01 .41a1.43 1.43 0 0 0 1.01 2.44h4.2a.88 .88 0 0 1 .88 .87a.88 .88 0 0 1-.88 .88h-4.2a3.18 3.18 0 0 1-2.25-.93a3.18 3.18 0 0 1 2.25-5.42h4.2a.88 .88 0 0 1 .88 .87a.88 .88 0 0 1-.88 .88h-4.2z',
    fill: colors.icon.default,
  },
]);

export const ReceiveSelectedIcon = makeFrameIcon('ReceiveSelectedIcon', { viewBox: BOX_24 }, [
  {
    d: 'M18.4 7a3.6 3.6 0 0 1 3.6 3.6v7.4a3.6 3.6 0 0 1-3.6 3.6h-12.8a3.6 3.6 0 0 1-3.6-3.6v-7.4a3.6 3.6 0 0 1 3.6-3.6h12.8z',
    fill: colors.icon.brand,
  },
  { d: 'M4.6 5.7l10.4-3.2a2.5 2.5 0 0 1 3.2 2.4v.8z', fill: colors.icon.brand },
  { d: 'M22 16.9h-5a2.6 2.6 0 0 1-2.6-2.6a2.6 2.6 0 0 1 2.6-2.6h5z', fill: '#F4F4F4' },
]);

export const BrandInitialIcon = makeFrameIcon(
  'BrandInitialIcon',
  { viewBox: BOX_16, width: 16, height: 16, fill: 'none' },
  [
    {
      d: 'M13.14 1.29a1.45 1.45 0 0 1 1.97-.55a1.45 1.45 0 0 1 .55 1.97l-6.8 12a1.45 1.45 0 0 1-2.48 .07l-5-7.8a1.45 1.45 0 0 1 .44-2a1.45 1.45 0 0 1 2 .44l3.7 5.77z',
      fill: colors.brand.deepBlue,
    },
    { d: 'M0 0h2.9v2.76h-2.9z', fill: '#FF8E40' },
  ],
);

const recordLine = {
  strokeWidth: 1.45,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
  stroke: colors.icon.default,
} as const;

export const RecordIcon = makeFrameIcon(
  'RecordIcon',
  { viewBox: BOX_20, color: 'icon-on-primary' },
  [
    'M4.9 2.3h10.2a2 2 0 0 1 2 2v11.4a2 2 0 0 1-2 2H4.9a2 2 0 0 1-2-2V4.3a2 2 0 0 1 2-2z',
    'M7.3 1.2v2.2',
    'M12.7 1.2v2.2',
    'M6.2 7.3h.01',
    'M9.1 7.3h4.7',
    'M6.2 10.5h.01',
    'M9.1 10.5h4.7',
    'M6.2 13.7h4.7',
  ].map((d) => ({ ...recordLine, d })),
);

export const ExclamationPointIcon = makeFrameIcon(
  'ExclamationPointIcon',
  { viewBox: '0 0 13.3333 13.3333', width: 14, height: 14, fill: 'none', color: '#FF8E40' },
  [
    {
      d: 'M1.5 4.62a5.56 5.56 0 0 1 3.12-3.12a5.56 5.56 0 0 1 5.98 9.1a5.56 5.56 0 0 1-9.1-5.98zM3.43 9.91a4.58 4.58 0 0 0 6.48 0a4.58 4.58 0 0 0-3.24-7.83a4.58 4.58 0 0 0-3.24 7.83z',
      fill: '#FF8E40',
    },
    {
      d: 'M7.15 4.11v2.89a.49 .49 0 0 1-.48 .49a.49 .49 0 0 1-.49-.49v-2.89a.49 .49 0 0 1 .49-.49a.49 .49 0 0 1 .48 .49z',
      fill: '#FF8E40',
    },
    {
      d: 'M6.67 8.44a.67 .67 0 0 1 .66 .67a.67 .67 0 0 1-1.13 .47a.67 .67 0 0 1 .47-1.14z',
      fill: '#FF8E40',
    },
  ],
);

export const VTextIcon = makeFrameIcon('VTextIcon', { viewBox: '0 0 126 131' }, [
  {
    d: 'M98.4 9a14 14 0 0 1 7.9-7.2a14 14 0 0 1 17.3 19.2l-48 101a14 14 0 0 1-25.2 0l-48-101a14 14 0 0 1 6.6-18.6a14 14 0 0 1 18.6 6.6l35.4 74.4z',
    fill: '#FFF9F8',
    opacity: 0.7,
  },
]);

export const Delete = makeFrameIcon('Delete', { viewBox: '0 0 13 13' }, [
  {
    d: 'M4.23 2.38a1.35 1.35 0 0 1 1.35-1.35h1.84a1.35 1.35 0 0 1 1.36 1.35v.44h2.19a.54 .54 0 0 1 .54 .54a.54 .54 0 0 1-.54 .54h-.56l-.45 6.33a1.89 1.89 0 0 1-1.89 1.74h-3.14a1.9 1.9 0 0 1-1.9-1.75l-.44-6.32h-.56a.54 .54 0 0 1-.54-.54a.54 .54 0 0 1 .54-.54h2.2v-.44zM9.32 3.9h-5.64l.44 6.25a.81 .81 0 0 0 .81 .74h3.14a.81 .81 0 0 0 .82-.75zM7.69 2.38a.27 .27 0 0 0-.27-.27h-1.84a.27 .27 0 0 0-.27 .27v.44h2.38z',
    fill: colors.icon.default,
  },
]);

export const DoublesRightIcon = makeFrameIcon('DoublesRightIcon', { viewBox: '0 0 13 9' }, [
  {
    d: 'M6.24 4.01a.7 .7 0 0 1 0 .98l-3.25 3.25a.7 .7 0 0 1-.49 .21a.7 .7 0 0 1-.49-1.19l2.75-2.76l-2.75-2.76a.7 .7 0 0 1 0-.98a.7 .7 0 0 1 .98 0l3.25 3.25zM11.24 4.01a.7 .7 0 0 1 0 .98l-3.25 3.25a.7 .7 0 0 1-.49 .21a.7 .7 0 0 1-.49-1.19l2.75-2.76l-2.75-2.76a.7 .7 0 0 1 0-.98a.7 .7 0 0 1 .98 0l3.25 3.25z',
    fill: '#FFA674',
  },
]);

export const Identity = makeFrameIcon('Identity', { viewBox: '0 0 18 16' }, [
  {
    d: 'M3.15 1.22h11.7a2.68 2.68 0 0 1 2.68 2.68v8.17a2.68 2.68 0 0 1-2.68 2.69h-11.7a2.68 2.68 0 0 1-2.68-2.69v-8.17a2.68 2.68 0 0 1 2.68-2.68zM3.15 2.53a1.37 1.37 0 0 0-1.37 1.37v8.17a1.37 1.37 0 0 0 1.37 1.37h11.7a1.37 1.37 0 0 0 1.37-1.37v-8.17a1.37 1.37 0 0 0-1.37-1.37zM4.35 6.52a1.65 1.65 0 0 1 1.65-1.64a1.65 1.65 0 0 1 1.65 1.64a1.65 1.65 0 0 1-1.65 1.65a1.65 1.65 0 0 1-1.65-1.65zM11.17 5.57h2.93a.66 .66 0 0 1 .66 .66a.66 .66 0 0 1-.66 .65h-2.93a.66 .66 0 0 1-.65-.65a.66 .66 0 0 1 .65-.66zM3.18 10.76c.34-.4 1.48-1.76 2.82-1.76c1.34 0 2.48 1.36 2.82 1.76c.07 .08 .1 .13 .1 .12a.83 .83 0 0 1-.82 .82h-4.2a.83 .83 0 0 1-.83-.82c0 .01 .04-.04 .11-.12zM11.17 9.02h2.93a.66 .66 0 0 1 .66 .65a.66 .66 0 0 1-.66 .66h-2.93a.66 .66 0 0 1-.65-.66a.66 .66 0 0 1 .65-.65z',
    fill: 'white',
  },
]);

export const EditIcon = makeFrameIcon('EditIcon', { viewBox: BOX_24 }, [
  {
    d: 'M13.2 19.73h7.3a.88 .88 0 0 1 .88 .87a.88 .88 0 0 1-.88 .88h-7.3a.88 .88 0 0 1-.88-.88a.88 .88 0 0 1 .88-.87z',
  },
  {
    d: 'M17 15.52h3.5a.88 .88 0 0 1 .88 .88a.88 .88 0 0 1-.88 .87h-3.5a.88 .88 0 0 1-.87-.87a.88 .88 0 0 1 .87-.88z',
  },
  {
    d: 'M3.79 15.52a.88 .88 0 0 1 .24-.44l11.25-11.25a3.18 3.18 0 0 1 4.49 0l.4 .4a3.17 3.17 0 0 1 0 4.49l-11.25 11.25a.88 .88 0 0 1-.44 .24l-4.6 .95a.87 .87 0 0 1-1.04-1.04l.95-4.6zM4.83 19.17l3.04-.62l11.06-11.07a1.42 1.42 0 0 0 0-2.01l-.4-.4a1.42 1.42 0 0 0-2.01 0l-11.07 11.06z',
    fillRule: 'evenodd',
  },
]);

export const CopyIcon = makeFrameIcon('CopyIcon', { viewBox: BOX_16 }, [
  {
    d: 'M3.53 11.05a2.18 2.18 0 0 1-2.18-2.18v-5.34a2.18 2.18 0 0 1 2.18-2.18h5.34a2.18 2.18 0 0 1 2.18 2.18v.4a.58 .58 0 0 1-.58 .59a.58 .58 0 0 1-.59-.59v-.4a1.02 1.02 0 0 0-1.01-1.01h-5.34a1.02 1.02 0 0 0-1.01 1.01v5.34a1.02 1.02 0 0 0 1.01 1.01h.4a.58 .58 0 0 1 .59 .59a.58 .58 0 0 1-.59 .58h-.4z',
  },
  {
    d: 'M12.33 5.15a2.32 2.32 0 0 1 2.32 2.32v4.86a2.32 2.32 0 0 1-2.32 2.32h-4.86a2.32 2.32 0 0 1-2.32-2.32v-4.86a2.32 2.32 0 0 1 2.32-2.32h4.86zM6.65 6.65a1.15 1.15 0 0 0-.33 .82v4.86a1.15 1.15 0 0 0 1.15 1.15h4.86a1.15 1.15 0 0 0 1.15-1.15v-4.86a1.15 1.15 0 0 0-1.15-1.15h-4.86a1.15 1.15 0 0 0-.82 .33z',
    fillRule: 'evenodd',
  },
]);
