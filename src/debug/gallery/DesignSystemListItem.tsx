/*
 * Builds the gallery page for ListItem in two layers. The first crosses the lists of sizes,
 * emphases and trailing kinds into a matrix of rows, and adds one row per size with a leading
 * icon. The second puts the same component into three settings: a form card, a list card and a
 * menu card. Everything is static; rows that need a press handler share one that does nothing.
 */
import { StyleSheet } from 'react-native';
import { MineIcons } from '@/design/icons/mineIcons';
import { ListItem, type ListItemProps } from '@/kit/display/ListItem';
import { Box } from '@/kit/layout/Box';
import { Divider } from '@/kit/layout/Divider';
import { FormCard, FormCardBody, FormCardHeader } from '@/kit/layout/FormCard';
import { VStack } from '@/kit/layout/VStack';
import { Text } from '@/kit/text/Text';
import { GalleryPage } from './frame/GalleryPage';
import { PreviewCells } from './frame/PreviewCells';

/**
 * Stands in wherever a row should be pressable without leading anywhere.
 */
const doNothing = () => {};

/**
 * Only size is passed to ListItem; rowHeight and iconSide are just printed in captions, so they
 * must be kept in step with the component by hand. With the padding of 12 above and below that the
 * page note gives, the row height is the icon side plus 24: 16 + 24 = 40, 20 + 24 = 44, 24 + 24 =
 * 48. The const assertion keeps the numbers as literal types instead of widening them to number.
 */
const sizes = [
  { size: 12, rowHeight: 40, iconSide: 16 },
  { size: 14, rowHeight: 44, iconSide: 20 },
  { size: 16, rowHeight: 48, iconSide: 24 },
] as const;

/**
 * Adding a kind here adds one cell per size and emphasis, that is six cells, and makes the count
 * of 18 in the page heading out of date.
 */
const trailings = ['none', 'chevron', 'button'] as const;

/**
 * Each emphasis brings its own label and value, so the stressed side holds the text that matters
 * in that sample: the person's name on the right, the card's name on the left.
 */
const emphases = [
  { emphasis: 'right', label: '姓名', value: 'TAN MEI LING' },
  { emphasis: 'left', label: 'Velk Everyday Cashback Card', value: '(4821)' },
] as const;

export function DesignSystemListItem() {
  return (
    <GalleryPage
      title="ListItem"
      note="一行「标签 + 值」：左右两列等宽弹性，间距 8，上下 padding 12，左右无 padding（由容器给）。字号 12 / 14 / 16 对应行高 40 / 44 / 48，图标盒与箭头盒 16 / 20 / 24。emphasis=right：标签 400 次级色、值 500 默认色；left 相反。trailing：none、chevron（有图标 → 居中版箭头、间距 2；无图标 → 右对齐版、收回 4，自动选择）或文字按钮。API：icon / label / value / size / emphasis / trailing（配 buttonLabel / onButtonPress）/ onPress / disabled。带副标题的行由各页面自己实现。"
      blocks={[
        {
          heading: 'Layer 1 · 变体矩阵(18 格 + 图标三档)',
          children: (
            <>
              <SpecMatrix />
              <IconSizes />
            </>
          ),
        },
        {
          heading: 'Layer 2 · 业务形态',
          children: (
            <>
              <FormRecipe />
              <ListCardRecipe />
              <MenuCardRecipe />
            </>
          ),
        },
      ]}
    />
  );
}

/**
 * Returns an array of two cards, one per emphasis, hence the key on the Box. Inside a card,
 * flatMap joins the three trailing kinds of each size into one flat list of 3 × 3 = 9 previews, 18
 * over both cards. Size is the outer loop, so the first three cells are size 12 with none, chevron
 * and button. The value is left out for the button kind, and only the chevron kind gets a press
 * handler.
 */
function SpecMatrix() {
  return emphases.map(({ emphasis, label, value }) => (
    <Box card key={emphasis} style={styles.card}>
      <PreviewCells
        previews={sizes.flatMap(({ size, rowHeight }) =>
          trailings.map((trailing) => ({
            caption: `Size=${size}px · Emphasis=${emphasis} · Trailing=${trailing}(行高 ${rowHeight})`,
            element: (
              <ListItem
                size={size}
                emphasis={emphasis}
                trailing={trailing}
                label={label}
                value={trailing === 'button' ? undefined : value}
                buttonLabel="更新"
                onPress={trailing === 'chevron' ? doNothing : undefined}
              />
            ),
          })),
        )}
      />
    </Box>
  ));
}

/**
 * Fixes emphasis and trailing and varies the size alone, which makes the three icon boxes of 16,
 * 20 and 24 comparable. The icon itself is given no size here.
 */
function IconSizes() {
  return (
    <Box card style={styles.card}>
      <PreviewCells
        previews={sizes.map(({ size, iconSide }) => ({
          caption: `Size=${size}px · Leading icon(盒 ${iconSide})· Trailing=chevron(有图标 → 居中版)`,
          element: (
            <ListItem
              size={size}
              emphasis="left"
              trailing="chevron"
              icon={<MineIcons.Profile color="icon-default" />}
              label="我的信息"
              value="未实名"
              onPress={doNothing}
            />
          ),
        }))}
      />
    </Box>
  );
}

/**
 * The label is the React key, so labels must differ within the list. Size, emphasis and trailing
 * are left to the defaults of ListItem. The last row has an empty string as its value, to show how
 * a row without content looks.
 */
const formRows: readonly ListItemProps[] = [
  { label: '姓名', value: 'TAN MEI LING' },
  { label: '性别', value: '男' },
  { label: '出生日期', value: '1990-01-01' },
  { label: 'NRIC/FIN 号码', value: 'S****000A' },
  { label: '空值', value: '' },
];

/**
 * The VStack makes the rows a single child of the card body, so the body's spacing between fields
 * falls after the group and not between the rows. The text below takes the place of the next field
 * to make that distance visible.
 */
function FormRecipe() {
  return (
    <FormCard>
      <FormCardHeader>个人信息</FormCardHeader>
      <FormCardBody>
        <VStack>
          {formRows.map((row) => (
            <ListItem key={row.label} {...row} />
          ))}
        </VStack>
        <Text variant="caption-sm-400" color="text-sec">
          ↑ 组与下一个字段之间 20 由 FormCardBody 给;这里用一行说明占位
        </Text>
      </FormCardBody>
    </FormCard>
  );
}

/**
 * The last entry has a value long enough to show wrapping beside a short label; the others show
 * the ordinary case. Labels serve as keys here too.
 */
const transactionRows: readonly ListItemProps[] = [
  { label: '交易编号', value: '20240305000000001' },
  { label: '交易渠道', value: 'PayNow' },
  { label: '交易时间', value: '2024-03-05 14:30:00' },
  { label: '长值换行', value: 'Velk Everyday Cashback Credit Card (4821)' },
];

function ListCardRecipe() {
  return (
    <Box card style={styles.card}>
      {transactionRows.map((row) => (
        <ListItem key={row.label} {...row} />
      ))}
    </Box>
  );
}

/**
 * Shows that value also takes an element: the first row passes a Text in the link colour, where a
 * plain string would get the row's own styling. The second row has no value at all.
 */
function MenuCardRecipe() {
  return (
    <Box card style={styles.menu}>
      <ListItem
        emphasis="left"
        trailing="chevron"
        icon={<MineIcons.Profile color="icon-default" />}
        label="我的信息"
        value={
          <Text variant="body-md" color="text-link">
            未实名
          </Text>
        }
        onPress={doNothing}
      />
      <Divider />
      <ListItem
        emphasis="left"
        trailing="chevron"
        icon={<MineIcons.SystemSettings color="icon-default" />}
        label="系统设置"
        onPress={doNothing}
      />
    </Box>
  );
}

/**
 * The menu's gap of 4 falls on both sides of the divider, because row, divider and row are three
 * children. The menu also sets its own side padding of 12, as the rows bring none.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 12 },
  menu: { gap: 4, paddingHorizontal: 12, paddingVertical: 8 },
});
