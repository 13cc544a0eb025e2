/**
 * The kit's entry for screens: what it offers is taken from here, everything else in the kit from its
 * own module. Names of the keyboard package come with it: of the two keyboard-aware scroll views, screens
 * get the package's own.
 */

export { LinearGradient } from 'expo-linear-gradient';
export * from 'react-native-keyboard-controller';
export * from '@/design/icons/iconSet';
export { RefreshControl } from '@/platform/refreshControl';
export { Button } from './buttons/Button';
export { MainButton } from './buttons/MainButton';
export { Checkbox } from './choice/Checkbox';
export { CheckboxGroup } from './choice/CheckboxGroup';
export { CheckboxMarker } from './choice/CheckboxMarker';
export { CheckboxText } from './choice/CheckboxText';
export { Dropdown } from './choice/Dropdown';
export { DropdownChip } from './choice/DropdownChip';
export { OPTION_ROW_HEIGHT, Option } from './choice/Option';
export {
  OPTION_BANK_ROW_HEIGHT,
  OPTION_BANK_ROW_HEIGHT_WITH_NUMBER,
  OptionBank,
} from './choice/OptionBank';
export { Radio } from './choice/Radio';
export { RadioGroup } from './choice/RadioGroup';
export { SelectSheet } from './choice/SelectSheet';
export { Slider, SliderFilledTrack, SliderThumb, SliderTrack } from './choice/Slider';
export { Switch } from './choice/Switch';
export {
  footerHeight,
  SHEET_FOOTER_BUTTON_HEIGHT,
  SHEET_FOOTER_LINK_HEIGHT,
  SHEET_HEADER_HEIGHT,
  SHEET_LIST_PADDING_V,
  SHEET_MAX_RATIO,
  SHEET_SEARCH_HEIGHT,
  SHEET_SEARCH_RATIO,
} from './choice/sheetPolicy';
export { Arrows } from './display/Arrows';
export { Avatar } from './display/Avatar';
export { Barcode } from './display/Barcode';
export { CardFaceImage } from './display/CardFaceImage';
export { CarouselIndicator } from './display/CarouselIndicator';
export { Image } from './display/Image';
export { ImageBackground } from './display/ImageBackground';
export { LinearGradientContainer } from './display/LinearGradientContainer';
export { Link } from './display/Link';
export { ListItem } from './display/ListItem';
export { Notification } from './display/Notification';
export { Progress, ProgressFilledTrack } from './display/Progress';
export { resolveAssetUri } from './display/resolveAssetUri';
export { ShakeAnimation } from './display/ShakeAnimation';
export { Steps } from './display/Steps';
export { TAB_MIN_HEIGHT, Tab } from './display/Tab';
export { TabGroup } from './display/TabGroup';
export {
  FormControl,
  FormControlErrorMessage,
  FormControlHelperText,
  FormControlLabel,
} from './inputs/FormControl';
export { Input } from './inputs/Input';
export { PasswordInput } from './inputs/PasswordInput';
export { PinInput } from './inputs/PinInput';
export { SearchBar } from './inputs/SearchBar';
export { Box } from './layout/Box';
export { Center } from './layout/Center';
export { CloseButton } from './layout/CloseButton';
export { Container } from './layout/Container';
export { Divider } from './layout/Divider';
export { FlatList } from './layout/FlatList';
export { Flex } from './layout/Flex';
export { FormCard, FormCardBody, FormCardHeader } from './layout/FormCard';
export { HeaderBackButton } from './layout/HeaderBackButton';
export { HeaderButton } from './layout/HeaderButton';
export { HStack } from './layout/HStack';
export { IconButton } from './layout/IconButton';
export {
  kCardPad,
  kCardPadY,
  kFullPad,
  kPagepad,
  kSpacing,
  kSpacingLarge,
  kSpacingMedium,
} from './layout/layoutConstants';
export { NavBar } from './layout/NavBar';
export { Pressable } from './layout/Pressable';
export { ScrollView } from './layout/ScrollView';
export { SectionList } from './layout/SectionList';
export { ShadowBox } from './layout/ShadowBox';
export { Skeleton } from './layout/Skeleton';
export { SkeletonText } from './layout/SkeletonText';
export { Spacer } from './layout/Spacer';
export { Spinner } from './layout/Spinner';
export { StatusBar } from './layout/StatusBar';
export { View } from './layout/View';
export { VStack } from './layout/VStack';
export { Actionsheet, ActionsheetContent } from './overlays/Actionsheet';
export { AlertDialog, AlertDialogCloseButton, AlertDialogContent } from './overlays/AlertDialog';
export { BOTTOM_SHEET_EXIT_MS, BottomSheet } from './overlays/BottomSheet';
export { BottomSheetHeader } from './overlays/BottomSheetHeader';
export { CenterModal } from './overlays/CenterModal';
export { Dialog } from './overlays/Dialog';
export { InlineLayer } from './overlays/InlineLayer';
export { Modal, ModalBody, ModalContent, ModalFooter, ModalHeader } from './overlays/Modal';
export {
  isModalGateBlocked,
  setModalGateBlocked,
  subscribeModalGate,
  useModalGateBlocked,
} from './overlays/modalGate';
export { ToastProvider } from './overlays/ToastProvider';
export { useDialog } from './overlays/useDialog';
export { useDisclose } from './overlays/useDisclose';
export { useToast } from './overlays/useToast';
export { VELKAlertProvider } from './overlays/VELKAlertProvider';
export { ErrorText } from './text/ErrorText';
export { Heading } from './text/Heading';
export { Text } from './text/Text';
