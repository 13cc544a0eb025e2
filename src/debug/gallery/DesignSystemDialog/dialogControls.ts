/**
 * Ties the controls of the dialog page to the panel: a switch row names a boolean of defaultPanel,
 * a text row one of its strings. A new panel field needs a row here to become editable.
 */
export const dialogSwitches = [
  { field: 'showTitle', label: 'Title(标题行)' },
  { field: 'showClose', label: 'Show Close(右上关闭)' },
  {
    field: 'showIllustration',
    label: 'Show Illustration(插图位 80×80,Header 之后标题之前)',
  },
  { field: 'showBody', label: 'Show Body(关 = 无正文区,插图 / 标题直接接按钮)' },
  { field: 'showBody2', label: 'Show Body Text 2' },
  { field: 'showBody3', label: 'Show Body Text 3' },
  { field: 'showAgreement', label: 'Show Agreement(协议行)' },
  { field: 'showSecondary', label: '副按钮(two buttons)' },
  { field: 'stack', label: '双钮叠放(column;关 = 并排 row)' },
  { field: 'showPrompt', label: 'Show Prompt(提示行)' },
  { field: 'showLink', label: 'Show Link(提示行链接)' },
  { field: 'closeOnOverlay', label: '点遮罩关闭' },
] as const;

/**
 * The const assertion keeps the field names as literals instead of widening them to string. The
 * page's tests find the inputs by these labels.
 */
export const dialogTexts = [
  { field: 'title', label: 'Title Text' },
  { field: 'body1', label: 'Body Text 1' },
  { field: 'body2', label: 'Body Text 2' },
  { field: 'body3', label: 'Body Text 3' },
  { field: 'agreementLabel', label: 'Agreement Text' },
  { field: 'primaryLabel', label: '主按钮' },
  { field: 'secondaryLabel', label: '副按钮' },
  { field: 'promptText', label: 'Prompt Text' },
  { field: 'linkText', label: 'Link Text' },
] as const;
