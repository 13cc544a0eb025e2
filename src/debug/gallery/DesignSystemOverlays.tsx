/*
 * Builds the gallery page for AlertDialog and Modal, with two samples of each. Two lists pair a
 * name and button text with the overlay component to show. The page keeps the name of the open
 * overlay as its only state: a button sets it, the overlay's onClose clears it, and the overlays,
 * which stay mounted side by side, compare it with their own name to learn whether they are open.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { radius } from '@/design/spacing';
import { Button } from '@/kit/buttons/Button';
import { Box } from '@/kit/layout/Box';
import { VStack } from '@/kit/layout/VStack';
import {
  AlertDialog,
  AlertDialogCloseButton,
  AlertDialogContent,
} from '@/kit/overlays/AlertDialog';
import { Modal, ModalBody, ModalContent, ModalHeader } from '@/kit/overlays/Modal';
import { Heading } from '@/kit/text/Heading';
import { Text } from '@/kit/text/Text';
import { GalleryPage } from './frame/GalleryPage';
import { Note } from './frame/Note';

/**
 * The contract that lets the page drive the samples alike: an overlay is told whether it is open
 * and asks to be closed, but keeps no open state itself.
 */
type OverlayProps = { isOpen: boolean; onClose: () => void };

/**
 * The name identifies the overlay in state and as a React key, so it must be unique across both
 * lists together. Two entries sharing a name would open at the same time.
 */
type Opener = { name: string; label: string; hint: string; Overlay: ComponentType<OverlayProps> };

/**
 * The overlay components are referred to before their definitions. That works because function
 * declarations are hoisted; turned into const arrow functions they would throw here at load.
 */
const dialogs: readonly Opener[] = [
  {
    name: 'dialog-shell',
    label: '壳 + CloseButton',
    hint: 'Content + 绝对定位右上关闭,内容自带 padding',
    Overlay: ShellDialog,
  },
  {
    name: 'dialog-overlay-close',
    label: 'closeOnOverlayClick',
    hint: '点 backdrop 关闭',
    Overlay: OverlayCloseDialog,
  },
];

const modals: readonly Opener[] = [
  {
    name: 'modal-fade',
    label: 'fade 居中卡',
    hint: 'NotificationDialog 形态',
    Overlay: FadeModal,
  },
  {
    name: 'modal-slide',
    label: 'slide 底部弹层',
    hint: '旧形态(ChangeBenefits 已迁到 BottomSheet);新的底部弹层一律用 BottomSheet,见其独立画廊页',
    Overlay: SlideModal,
  },
];

/**
 * Pressing the button for 'modal-slide', for example, stores that name, so isOpen becomes true for
 * SlideModal and false for the other three.
 */
export function DesignSystemOverlays() {
  // Starts as undefined, which equals no name, so nothing is open at first. A single name instead
  // of one flag per overlay rules out two being open at once.
  const [openName, setOpenName] = useState<string>();

  // The overlays are rendered as children of the page and not inside the blocks. They remain
  // mounted when closed, so each one sees isOpen change instead of being removed abruptly.
  return (
    <GalleryPage
      blocks={[
        {
          heading: 'AlertDialog(自由壳)',
          note: '原生模态窗口，随 scrim 遮罩淡入淡出；内容是屏宽 75%（上限 380）、圆角 8 的白卡，内部布局全部由调用方负责。标准弹窗用 Dialog / useDialog，本壳只服务标准之外的形态：引导、海报、图片预览、表单弹窗。',
          children: <Openers openers={dialogs} onOpen={setOpenName} />,
        },
        {
          heading: 'Modal',
          note: '模态库 + scrim 遮罩：fade 居中，slide 贴底。ModalContent 默认只有白底，布局全部走 style；ModalBody 接受布尔 safeArea 系列 props（与 Box / Stack 一致），inset 叠加在 style 的 padding 上。',
          children: <Openers openers={modals} onOpen={setOpenName} />,
        },
      ]}
    >
      {[...dialogs, ...modals].map(({ name, Overlay }) => (
        <Overlay key={name} isOpen={name === openName} onClose={() => setOpenName(undefined)} />
      ))}
    </GalleryPage>
  );
}

type OpenersProps = { openers: readonly Opener[]; onOpen: (name: string) => void };

/**
 * Reports the name, not the label, since that is what the page compares. The state setter can be
 * passed in directly as onOpen because it accepts a string.
 */
function Openers({ openers, onOpen }: OpenersProps) {
  return (
    <Box card style={styles.openers}>
      {openers.map(({ name, label, hint }) => (
        <VStack key={name} style={styles.opener}>
          <Button variant="text" style={styles.openButton} onPress={() => onOpen(name)}>
            {label}
          </Button>
          <Note>{hint}</Note>
        </VStack>
      ))}
    </Box>
  );
}

/**
 * Closing from the text button goes through props.onClose, the same handler the dialog receives by
 * the spread. Unlike the next sample it does not set closeOnOverlayClick.
 */
function ShellDialog(props: OverlayProps) {
  return (
    <AlertDialog {...props}>
      <AlertDialogContent>
        <AlertDialogCloseButton />
        <VStack style={styles.shellContent}>
          <Text variant="body-md">
            壳只给白底、宽度、圆角和右上关闭;这里的 padding 与按钮由调用方自己排。
          </Text>
          <Button variant="text" onPress={props.onClose}>
            知道了
          </Button>
        </VStack>
      </AlertDialogContent>
    </AlertDialog>
  );
}

/**
 * Has no button in its content; the flag makes a tap outside the dialog close it. OverlayProps
 * does not include that flag, so the spread cannot override it.
 */
function OverlayCloseDialog(props: OverlayProps) {
  return (
    <AlertDialog {...props} closeOnOverlayClick>
      <AlertDialogContent style={styles.padded}>
        <Text variant="body-md">closeOnOverlayClick=true:点弹层外任意处关闭。</Text>
      </AlertDialogContent>
    </AlertDialog>
  );
}

/**
 * Names no animationPreset and so shows the Modal's default, the centred fade. ModalContent brings
 * only a white ground, so width and corners come from the style.
 */
function FadeModal(props: OverlayProps) {
  return (
    <Modal {...props}>
      <ModalContent style={styles.fadeCard}>
        <ModalBody style={styles.padded}>
          <Text variant="body-md">fade 居中卡。点 backdrop 或返回键关闭。</Text>
        </ModalBody>
      </ModalContent>
    </Modal>
  );
}

/**
 * Needs the window height for its limit, so that one value is computed while rendering and cannot
 * sit in the static styles below. The hook re-renders the sheet when the window changes, for
 * instance on rotation.
 */
function SlideModal(props: OverlayProps) {
  const { height } = useWindowDimensions();
  // Caps the sheet at 70% of the window: 800 high gives 560. It is a maximum, so short content
  // keeps the sheet lower. With safeAreaBottom the inset adds to the body's padding; an inset of
  // 34 gives 34 + 16 = 50 at the bottom.
  return (
    <Modal {...props} animationPreset="slide">
      <ModalContent style={[styles.slideCard, { maxHeight: height * 0.7 }]}>
        <ModalHeader style={styles.slideHeader}>
          <Heading variant="heading-xs">slide 底部弹层</Heading>
        </ModalHeader>
        <ModalBody safeAreaBottom style={styles.padded}>
          <Text variant="body-md">
            ModalBody safeAreaBottom:底部 padding = inset + style padding。
          </Text>
        </ModalBody>
      </ModalContent>
    </Modal>
  );
}

/**
 * In shellContent the paddingTop of 40 overrides the general 16 at the top, keeping the text below
 * the close button. In slideCard the auto top margin takes up the free space and so pushes the
 * sheet to the bottom edge. Overflow is hidden on both cards to clip the content to the rounded
 * corners. The padded style is shared by three overlays.
 */
const styles = StyleSheet.create({
  openers: { gap: 16, paddingVertical: 16 },
  opener: { alignItems: 'flex-start', gap: 4 },
  // Its label stands over the hint: the room around it is for the finger.
  openButton: { marginLeft: -12 },
  shellContent: { gap: 12, padding: 16, paddingTop: 40 },
  padded: { padding: 16 },
  fadeCard: { width: '90%', borderRadius: radius.xs, overflow: 'hidden' },
  slideCard: {
    width: '100%',
    marginTop: 'auto',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    overflow: 'hidden',
  },
  slideHeader: { alignItems: 'center', padding: 16 },
});
