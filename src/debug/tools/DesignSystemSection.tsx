import type { RouteName } from '@/engine/navigation/routeParams';
import type { DebugToolProps } from '../centre/DebugTool';
import { PanelGroup } from '../panel/PanelGroup';
import { PanelRow } from '../panel/PanelRow';

const previewPages = [
  ['DesignSystemTokens', 'Tokens Gallery'],
  ['DesignSystemButtons', 'Buttons'],
  ['DesignSystemText', 'Text / Heading'],
  ['DesignSystemInputs', 'Inputs'],
  ['DesignSystemForms', 'Forms (FormInput / FormCheckbox)'],
  ['DesignSystemResult', 'Result (Badge / Block / Page)'],
  ['DesignSystemEmptyStatus', 'EmptyStatus (Badge / Block / Page)'],
  ['DesignSystemRadioCheckbox', 'Radio & Checkbox (matrix + label + group)'],
  ['DesignSystemToast', 'Toast (lite + icon variants)'],
  ['DesignSystemSkeleton', 'Skeleton (variant + 业务形态 + isLoaded)'],
  ['DesignSystemOverlays', 'Modal & AlertDialog (触发式预览)'],
  ['DesignSystemCarouselIndicator', 'CarouselIndicator (规格样张 + inverse)'],
  ['DesignSystemListItem', 'ListItem (List item 18 格 + 只读行组 / 列表卡)'],
  ['DesignSystemSearchBar', 'SearchBar (surface + status 交互)'],
  ['DesignSystemDropdown', 'Dropdown (status + Option + 弹层头)'],
  ['DesignSystemNotification', 'Notification (行内提示条)'],
  ['DesignSystemSteps', 'Steps (步骤条 2/3/4 × Current)'],
  ['DesignSystemDialog', 'Dialog (弹窗配置面板 + Show)'],
  ['DesignSystemBottomSheet', 'BottomSheet (弹层配置面板 + Show)'],
  ['DesignSystemTabs', 'Tab / TabGroup (等分 / 滚动 / on-primary)'],
  ['DesignSystemPinInput', 'PinInput (密码 / 验证码格子 Status × Mask)'],
] as const satisfies readonly (readonly [RouteName, string])[];

/** Leads to the pages that show the kit's components in all their forms. */
export function DesignSystemSection({ onNavigate }: Pick<DebugToolProps, 'onNavigate'>) {
  return (
    <PanelGroup title="Preview pages">
      {previewPages.map(([routeName, label]) => (
        <PanelRow key={routeName} label={label} onPress={() => onNavigate(routeName)} />
      ))}
    </PanelGroup>
  );
}
