/**
 * Holds the texts of the contract section on the dialog page: a usage sketch and a list of
 * exceptions. The sketch is a template literal, so its line breaks and indentation are part of the
 * text.
 */
export const dialogSignature = `<Dialog
  isOpen={…}
  onClose={…}
  closeOnOverlayClick={false}
  title="…"
  showClose={true}
  illustration={…}  // 80 × 80
  body="…" | {['…', '…']}
  agreement={{ label, checked, onChange }}
  primary={{ label, onPress,
    loading, disabled }}
  secondary={{ label, onPress,
    loading, disabled }}
  buttonLayout="row" | "column"  // row
  prompt={{ text, linkText, onLinkPress }}
  style={…}
>
  {children}
</Dialog>
// 协议行的勾选框 16
// 高度档跟随内容，没有 size`;

export const dialogExceptions = [
  '最大高度不是 prop：340 装不下就升到 480，之后不再收回（设计稿里是手选的变体）。',
  '大弹窗的滚动条是平台自带的指示器。',
  '没有红色危险文字档（设计已决定）。',
  'provider 侧 showCloseButton 默认关，双钮默认并排；组件默认显示关闭，设计稿的 ButtonGroup 默认叠放。',
];
