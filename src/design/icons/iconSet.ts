/** All icons, as the kit hands them on. */
export * from './applicationIcons';
export * from './genericIcons';
export { Icon } from './Icon';
export * from './iconFonts';
export { ICON_SIZE_PX, resolveIconColor, resolveIconPx } from './iconSizing';
export { MineIcons } from './mineIcons';
export { ApplePayMarkIcon, VelkLogoIcon } from './wordMarks';
