/*
 * Lists the design-system gallery pages as route entries, each joining a route name to the
 * component drawn for it. The list holds data alone: whoever registers the routes or draws the
 * developers' panel reads the entries and calls getComponent. In each entry the route name is
 * spelled like its component, but nothing ties the two, so renaming a component leaves the string
 * as it was, along with whatever navigates by it. The order of the entries carries meaning, so a
 * new page belongs where it should be registered, not simply at the end.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { DesignSystemBottomSheet } from './DesignSystemBottomSheet/DesignSystemBottomSheet';
import { DesignSystemButtons } from './DesignSystemButtons';
import { DesignSystemCarouselIndicator } from './DesignSystemCarouselIndicator';
import { DesignSystemDialog } from './DesignSystemDialog/DesignSystemDialog';
import { DesignSystemDropdown } from './DesignSystemDropdown/DesignSystemDropdown';
import { DesignSystemEmptyStatus } from './DesignSystemEmptyStatus';
import { DesignSystemEmptyStatusFullPreview } from './DesignSystemEmptyStatusFullPreview';
import { DesignSystemForms } from './DesignSystemForms/DesignSystemForms';
import { DesignSystemInputs } from './DesignSystemInputs';
import { DesignSystemListItem } from './DesignSystemListItem';
import { DesignSystemNotification } from './DesignSystemNotification';
import { DesignSystemOverlays } from './DesignSystemOverlays';
import { DesignSystemPinInput } from './DesignSystemPinInput/DesignSystemPinInput';
import { DesignSystemRadioCheckbox } from './DesignSystemRadioCheckbox';
import { DesignSystemResult } from './DesignSystemResult/DesignSystemResult';
import { DesignSystemSearchBar } from './DesignSystemSearchBar';
import { DesignSystemSkeleton } from './DesignSystemSkeleton';
import { DesignSystemSteps } from './DesignSystemSteps';
import { DesignSystemTabs } from './DesignSystemTabs';
import { DesignSystemText } from './DesignSystemText';
import { DesignSystemToast } from './DesignSystemToast';
import { DesignSystemTokens } from './DesignSystemTokens/DesignSystemTokens';

/** In the order of their registration. The developers' panel lists those with a label. */
export const galleries = [
  {
    routeName: 'DesignSystemTokens',
    label: 'Tokens Gallery',
    // A function, not the component itself, so the imported binding is read when the route asks
    // for it and not while this array is being built. That matters should a gallery import
    // something that leads back here. It doesn't make loading lazy: the imports at the top still
    // load the gallery modules together with this one.
    getComponent: () => DesignSystemTokens,
  },
  { routeName: 'DesignSystemButtons', label: 'Buttons', getComponent: () => DesignSystemButtons },
  { routeName: 'DesignSystemText', label: 'Text / Heading', getComponent: () => DesignSystemText },
  { routeName: 'DesignSystemInputs', label: 'Inputs', getComponent: () => DesignSystemInputs },
  {
    routeName: 'DesignSystemForms',
    label: 'Forms (FormInput / FormCheckbox)',
    getComponent: () => DesignSystemForms,
  },
  {
    routeName: 'DesignSystemResult',
    label: 'Result (Badge / Block / Page)',
    getComponent: () => DesignSystemResult,
  },
  {
    routeName: 'DesignSystemEmptyStatus',
    label: 'EmptyStatus (Badge / Block / Page)',
    getComponent: () => DesignSystemEmptyStatus,
  },
  {
    routeName: 'DesignSystemEmptyStatusFullPreview',
    // The one entry without a label. It still is a route that can be navigated to by name, while a
    // list built from the labels passes over it. Code that reads label therefore has to expect
    // undefined, and giving this entry a label would be enough to make it show up there.
    getComponent: () => DesignSystemEmptyStatusFullPreview,
  },
  {
    routeName: 'DesignSystemRadioCheckbox',
    label: 'Radio & Checkbox (matrix + label + group)',
    getComponent: () => DesignSystemRadioCheckbox,
  },
  {
    routeName: 'DesignSystemToast',
    label: 'Toast (lite + icon variants)',
    getComponent: () => DesignSystemToast,
  },
  {
    routeName: 'DesignSystemSkeleton',
    label: 'Skeleton (variant + 业务形态 + isLoaded)',
    getComponent: () => DesignSystemSkeleton,
  },
  {
    routeName: 'DesignSystemOverlays',
    label: 'Modal & AlertDialog (触发式预览)',
    getComponent: () => DesignSystemOverlays,
  },
  {
    routeName: 'DesignSystemCarouselIndicator',
    label: 'CarouselIndicator (规格样张 + inverse)',
    getComponent: () => DesignSystemCarouselIndicator,
  },
  {
    routeName: 'DesignSystemListItem',
    label: 'ListItem (List item 18 格 + 只读行组 / 列表卡)',
    getComponent: () => DesignSystemListItem,
  },
  {
    routeName: 'DesignSystemSearchBar',
    label: 'SearchBar (surface + status 交互)',
    getComponent: () => DesignSystemSearchBar,
  },
  {
    routeName: 'DesignSystemDropdown',
    label: 'Dropdown (status + Option + 弹层头)',
    getComponent: () => DesignSystemDropdown,
  },
  {
    routeName: 'DesignSystemNotification',
    label: 'Notification (行内提示条)',
    getComponent: () => DesignSystemNotification,
  },
  {
    routeName: 'DesignSystemSteps',
    label: 'Steps (步骤条 2/3/4 × Current)',
    getComponent: () => DesignSystemSteps,
  },
  {
    routeName: 'DesignSystemDialog',
    label: 'Dialog (弹窗配置面板 + Show)',
    getComponent: () => DesignSystemDialog,
  },
  {
    routeName: 'DesignSystemBottomSheet',
    label: 'BottomSheet (弹层配置面板 + Show)',
    getComponent: () => DesignSystemBottomSheet,
  },
  {
    routeName: 'DesignSystemTabs',
    label: 'Tab / TabGroup (等分 / 滚动 / on-primary)',
    getComponent: () => DesignSystemTabs,
  },
  {
    routeName: 'DesignSystemPinInput',
    label: 'PinInput (密码 / 验证码格子 Status × Mask)',
    // The satisfies below checks the entries against RouteEntry with an optional label, yet leaves
    // the array its own inferred type instead of widening it. An entry that lacks something
    // RouteEntry requires fails to compile here, not where the list is used.
    getComponent: () => DesignSystemPinInput,
  },
] satisfies (RouteEntry & { label?: string })[];
