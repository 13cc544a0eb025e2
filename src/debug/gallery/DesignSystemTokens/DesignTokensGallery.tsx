/*
 * Stacks the blocks of the token gallery: colours by family, then typography, spacing, corners and
 * shadows, replaced colours, utility classes and typed text. The blocks take no data from each
 * other; what they share is the design tables they import, so a changed table shows here without
 * an edit.
 */
import { radius, spacing } from '@/design/spacing';
import { typography } from '@/design/typography';
import { GalleryBlock } from '../frame/GalleryBlock';
import { Note } from '../frame/Note';
import { TypographyRows } from '../TypographyRows';
import { ColorFamily } from './ColorFamily';
import { CornersAndShadows } from './CornersAndShadows';
import { FormerColors } from './FormerColors';
import { SpacingRows } from './SpacingRows';
import { TypedTexts } from './TypedTexts';
import { UtilityClasses } from './UtilityClasses';

/**
 * This list decides which colours appear and in what order. A token that begins with none of these
 * prefixes is left out, as those of gradients are, and one that fitted two prefixes would be shown
 * twice.
 */
const colorFamilies = [
  'brand-',
  'status-',
  'text-',
  'icon-',
  'background-',
  'surface-',
  'border-divider-',
];

/**
 * Keeps the numbers in the headings in step with the tables.
 */
const countOf = (table: object) => Object.keys(table).length;

/** Every token, read from the tables that the application draws with. */
export function DesignTokensGallery() {
  return (
    <>
      {colorFamilies.map((prefix) => (
        <ColorFamily key={prefix} prefix={prefix} />
      ))}
      <GalleryBlock heading={`typography (${countOf(typography)})`}>
        <TypographyRows />
        <Note>
          Android check: 500/600/700 must render as distinct weights (TD §5.3 fallback if not)
        </Note>
      </GalleryBlock>
      <GalleryBlock
        heading={`spacing (${countOf(spacing)})`}
        note="间距阶梯已整体替换旧阶梯；类名中的数字就是像素值，与设计稿的间距档位一致（p-16 = 16 px）。"
      >
        <SpacingRows />
        <Note>{`圆角数值见下方 radius 区块。radius keys: ${Object.keys(radius).join(', ')}`}</Note>
      </GalleryBlock>
      <GalleryBlock heading="radius / shadow">
        <CornersAndShadows />
      </GalleryBlock>
      <GalleryBlock heading="5 conflicted keys: legacy(left) vs new(right)">
        <FormerColors />
        <Note>旧颜色表已删除；颜色值只以 semanticColors 和此处的对照为准。</Note>
      </GalleryBlock>
      <GalleryBlock heading="Utility classes · smoke test">
        <UtilityClasses />
      </GalleryBlock>
      <GalleryBlock heading="Typed Props Demo (transitional: Text/Heading with variant=)">
        <TypedTexts />
      </GalleryBlock>
    </>
  );
}
