/*
 * Builds the gallery page that lays out sample buttons as captioned previews. The blocks are put
 * together once, when the module loads, and the page component merely hands them to GalleryPage.
 * Three blocks come from variantBlock, which crosses the sizes listed for a variant with the
 * shared states; the last two show the icon slots and full-width buttons.
 */
import { ChevronRightIcon } from '@/design/icons/iconSet';
import { Button, type ButtonProps } from '@/kit/buttons/Button';
import type { ButtonSize, ButtonVariant } from '@/kit/buttons/buttonStyles';
import { VStack } from '@/kit/layout/VStack';
import type { GalleryBlockProps } from './frame/GalleryBlock';
import { GalleryPage } from './frame/GalleryPage';

/**
 * A variant added to ButtonVariant fails to compile until it has a row here, and an unknown size
 * fails too. The rows set how many previews a block gets: primary 3 sizes × 3 states = 9,
 * secondary 6, text 3.
 */
const sizesByVariant = {
  primary: ['lg', 'md', 'sm'],
  secondary: ['lg', 'md'],
  text: ['lg'],
} satisfies Record<ButtonVariant, ButtonSize[]>;

const states = {
  default: {},
  disabled: { disabled: true },
  loading: { loading: true },
} satisfies Record<string, Partial<ButtonProps>>;

/**
 * States run in the outer loop and sizes in the inner one, so primary reads lg, md, sm in default,
 * then the same three disabled, then loading.
 */
function variantBlock(variant: ButtonVariant): GalleryBlockProps {
  return {
    heading: `variant="${variant}"（lg 44 / md 36 / sm 26）`,
    note: '高度以设计稿的组件规范为准，已定稿。',
    layout: 'cells',
    previews: Object.entries(states).flatMap(([state, props]) =>
      sizesByVariant[variant].map((size) => {
        // Also handed over as isLoadingText, so the loading preview is given the same words as its
        // neighbours.
        const label = `${variant} ${size}`;
        return {
          caption: `${size} / ${state}`,
          element: (
            <Button variant={variant} size={size} isLoadingText={label} {...props}>
              {label}
            </Button>
          ),
        };
      }),
    ),
  };
}

const icon = <ChevronRightIcon />;

const iconButtons: Readonly<Record<string, ButtonProps>> = {
  leftIcon: { variant: 'primary', size: 'lg', leftIcon: icon, children: 'left icon' },
  rightIcon: { variant: 'secondary', size: 'lg', rightIcon: icon, children: 'right icon' },
  双图标: { variant: 'primary', size: 'md', leftIcon: icon, rightIcon: icon, children: 'both' },
  'disabled（图标同步变淡）': {
    variant: 'secondary',
    size: 'lg',
    disabled: true,
    rightIcon: icon,
    children: 'disabled',
  },
};

/**
 * Evaluated on import, so the constants that variantBlock reads have to stay above this line.
 */
const blocks: readonly GalleryBlockProps[] = [
  variantBlock('primary'),
  variantBlock('secondary'),
  variantBlock('text'),
  {
    heading: '图标槽：默认 16 × 16，颜色跟随当前状态的文字；调用方指定的尺寸和颜色优先',
    layout: 'cells',
    previews: Object.entries(iconButtons).map(([caption, button]) => ({
      caption,
      element: <Button {...button} />,
    })),
  },
  {
    heading:
      'widthFull：primary、secondary、text 均可用；lg 以外的尺寸同样撑满，内边距不变（设计待定）',
    children: (
      <VStack style={{ gap: 12 }}>
        <Button variant="primary" size="lg" widthFull>
          primary lg widthFull
        </Button>
        <Button variant="secondary" size="lg" widthFull>
          secondary lg widthFull
        </Button>
      </VStack>
    ),
  },
];

export function DesignSystemButtons() {
  return <GalleryPage title="Buttons (src/components/src/Button)" blocks={blocks} />;
}
