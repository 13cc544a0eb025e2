/*
 * Gathers toasts, dialogs, sheets and modals into one list of titled samples, with a few animated
 * and picture components at the end. Buttons open the overlays in two ways: by calling a function
 * from a hook with options, or by setting state that an overlay reads as its open flag and clears
 * through onClose. The toast and dialog buttons are components of their own, so they can be
 * mounted on the page and again inside a sheet or modal, to show overlays on top of overlays.
 * Timed waits take the place of real requests.
 */
import { type ReactNode, useRef, useState } from 'react';
import { colors } from '@/design/colors';
import { SuccessFilledIcon } from '@/design/icons/iconSet';
import { Button } from '../buttons/Button';
import { Arrows } from '../display/Arrows';
import { Avatar } from '../display/Avatar';
import { PaymentLoading } from '../display/PaymentLoading';
import { ShakeAnimation, type ShakeHandle } from '../display/ShakeAnimation';
import { Input } from '../inputs/Input';
import { Box } from '../layout/Box';
import { Flex } from '../layout/Flex';
import { HStack } from '../layout/HStack';
import { ScrollView } from '../layout/ScrollView';
import { VStack } from '../layout/VStack';
import { Actionsheet, ActionsheetContent } from '../overlays/Actionsheet';
import { AlertDialog, AlertDialogCloseButton, AlertDialogContent } from '../overlays/AlertDialog';
import { BottomSheet } from '../overlays/BottomSheet';
import { CenterModal } from '../overlays/CenterModal';
import type { DialogOptions } from '../overlays/createDialogHost';
import type { ToastOptions } from '../overlays/createToastHost';
import { Dialog } from '../overlays/Dialog';
import { Modal, ModalBody, ModalContent, ModalFooter, ModalHeader } from '../overlays/Modal';
import { setModalGateBlocked } from '../overlays/modalGate';
import { useDialog } from '../overlays/useDialog';
import { useToast } from '../overlays/useToast';
import { Text } from '../text/Text';
import { longTexts } from './longTexts';
import type { Sample } from './Sample';

/**
 * Resolves after the given time and has no path that rejects, so code after an await on it is
 * reached. The timer cannot be cancelled.
 */
const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

function Opener({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Button variant="secondary" onPress={onPress}>
      {label}
    </Button>
  );
}

/**
 * Wraps the buttons onto further lines. Overlays are placed among these children too, next to the
 * button that opens them.
 */
function Openers({ children }: { children: ReactNode }) {
  return (
    <Flex wrap="wrap" style={{ gap: 12 }}>
      {children}
    </Flex>
  );
}

/**
 * The key is the button's label and its React key, and the entries appear in the order written. A
 * value is either a bare string or an options object, and both go to toast.show as they are. The
 * loading toast without text and the payment toast carry a duration of 2500, since no code here
 * closes them by id.
 */
const toasts: Readonly<Record<string, ToastOptions | string>> = {
  'Plain toast': 'Card number copied',
  'Long toast': longTexts.en,
  'Loading toast': { isLoading: true, duration: 2500 },
  'Loading toast with text': { isLoading: true, title: 'Uploading your document' },
  'Success toast': { isSuccess: true, title: 'Saved' },
  'Payment toast': { payment: true, duration: 2500 },
};

/**
 * Calls useToast itself, so each place that mounts it, whether page, sheet, action sheet or modal,
 * makes its own call to the hook.
 */
function ToastOpeners() {
  const toast = useToast();
  // Shows a change from one toast to another around a pause of 1.5 seconds. The loading toast is
  // closed before the success toast is shown, so the two are not asked for together.
  const save = async () => {
    // The id is kept so that this very toast can be closed later, even if other buttons have shown
    // more toasts during the wait.
    const id = toast.show({ isLoading: true, title: 'Saving', duration: null });
    await wait(1500);
    toast.close(id);
    toast.show({ isSuccess: true, title: 'Saved' });
  };

  return (
    <Openers>
      {Object.entries(toasts).map(([label, options]) => (
        <Opener key={label} label={label} onPress={() => toast.show(options)} />
      ))}
      <Opener label="Loading, then success" onPress={save} />
    </Openers>
  );
}

/**
 * Options passed unchanged to showDialog, with the key as the button label. The long body repeats
 * the long text twelve times to exceed a screen's height. Where onOk returns a promise, the dialog
 * has something to wait for: two seconds in the slow case. The entry without buttons has to turn
 * on closeOnOverlayClick, because with confirm and cancel hidden a press beside the card is the
 * way out.
 */
const dialogs: Readonly<Record<string, DialogOptions>> = {
  'Text alone': { content: 'Your session has ended. Sign in again to go on.' },
  'Title, column': {
    title: 'Block this card?',
    content: 'Nobody can pay with it until you unblock it.',
    confirmText: 'Block card',
    cancelText: 'Not now',
    buttonLayout: 'column',
    cancelVariant: 'text',
    showCloseButton: true,
  },
  'Long body': {
    title: longTexts.en,
    content: Array.from({ length: 12 }, () => longTexts.en).join(' '),
    hideCancelText: true,
  },
  Agreement: {
    title: 'Activate your card',
    content: 'Your card can be used at once.',
    agreement: { label: 'I have read and accept the cardholder agreement.' },
    prompt: { text: 'Questions?', linkText: 'Contact us' },
    closeOnOverlayClick: true,
  },
  'Slow confirm': { title: 'Close account?', onOk: () => wait(2000) },
  'Failing confirm': {
    title: 'Close account?',
    // The rejected promise is returned from then, so the promise that onOk hands over fails after
    // one second, with no reason attached.
    onOk: () => wait(1000).then(() => Promise.reject()),
    cancelVariant: 'text',
  },
  'No buttons': {
    content: 'Tap beside the card.',
    hideConfirm: true,
    hideCancelText: true,
    closeOnOverlayClick: true,
  },
};

/**
 * The buttons made from the table open dialogs by a call, and the last two open components
 * rendered right here through state.
 */
function DialogOpeners() {
  const { showDialog } = useDialog();
  // One value names the open dialog, so the two cannot be open together; undefined means neither.
  // For the same reason a single close function serves both.
  const [open, setOpen] = useState<'illustrated' | 'custom'>();
  const close = () => setOpen(undefined);

  return (
    <Openers>
      {Object.entries(dialogs).map(([label, options]) => (
        <Opener key={label} label={label} onPress={() => showDialog(options)} />
      ))}
      <Opener label="Illustrated" onPress={() => setOpen('illustrated')} />
      <Dialog
        isOpen={open === 'illustrated'}
        onClose={close}
        title="You're all set"
        illustration={<SuccessFilledIcon width={80} color="icon-success" />}
        body={['Your new limit applies from now on.', 'You can change it at any time.']}
        primary={{ label: 'Done', onPress: close }}
      />
      <Opener label="Custom dialog" onPress={() => setOpen('custom')} />
      <AlertDialog isOpen={open === 'custom'} onClose={close} closeOnOverlayClick>
        <AlertDialogContent style={{ padding: 24 }}>
          <AlertDialogCloseButton />
          <Text variant="body-md">Any content in the shell of a dialog.</Text>
        </AlertDialogContent>
      </AlertDialog>
    </Openers>
  );
}

/**
 * Numbers run from 1 to count, so 3 gives "Option 1" to "Option 3", and 0 gives an empty array
 * that renders nothing. The short sheet passes 0 as soon as its name leaves the open list.
 */
function Rows({ count }: { count: number }) {
  return Array.from({ length: count }, (_, index) => index + 1).map((number) => (
    <Box key={number} style={{ padding: 12 }}>
      <Text variant="body-md">Option {number}</Text>
    </Box>
  ));
}

/**
 * A name identifies a sheet in the open list and also appears on its button, as in "Sheet: fixed
 * keyboard". The second sheet has its button inside the one with overlays.
 */
type SheetName =
  | 'short'
  | 'tall'
  | 'fixed'
  | 'empty'
  | 'keyboard'
  | 'fixed keyboard'
  | 'overlays'
  | 'second'
  | 'plain';

/**
 * Calls the dialog and toast hooks at the level of the screen, outside the sheets. Some buttons
 * inside the overlays sheet use these, while the ToastOpeners and DialogOpeners next to them make
 * their own calls from within the sheet, so both origins can be compared.
 */
function SheetOpeners() {
  const { showDialog } = useDialog();
  const toast = useToast();
  // A list, not a single name, because sheets can be open on top of one another: with the second
  // sheet opened from the first it holds ["overlays", "second"].
  const [open, setOpen] = useState<readonly SheetName[]>([]);
  // The rows are not filtered by this text. Any non-empty search switches the sheet to its empty
  // state of kind "search", and clearing the field brings the rows back. Nothing here resets the
  // text when the sheet closes.
  const [search, setSearch] = useState('');
  // Builds the two props that tie a sheet to the open list, ready to be spread onto it. The
  // footers of two sheets call the same onClose to close from a button.
  const sheet = (name: SheetName) => ({
    isOpen: open.includes(name),
    // Works on the latest list and removes just this name, so closing "second" leaves "overlays"
    // open. Had a name been added twice, both entries would go.
    onClose: () => setOpen((names) => names.filter((other) => other !== name)),
  });
  // Returns an element and is called as a function, not used as a component, so it needs no
  // identity that is stable between renders.
  const opener = (name: SheetName) => (
    <Opener label={`Sheet: ${name}`} onPress={() => setOpen((names) => [...names, name])} />
  );
  // Kept in a variable because it is needed twice: spread onto the sheet and called by the button
  // that closes it.
  const overlays = sheet('overlays');

  return (
    <Openers>
      {opener('short')}
      <BottomSheet
        {...sheet('short')}
        title="Choose an account"
        footer={{ kind: 'link', label: 'Add an account' }}
      >
        <Rows count={open.includes('short') ? 3 : 0} />
      </BottomSheet>

      {opener('tall')}
      <BottomSheet
        {...sheet('tall')}
        title={longTexts.en}
        dismissible={false}
        footer={{ kind: 'button', label: 'Confirm', onPress: sheet('tall').onClose }}
      >
        <ScrollView>
          <Rows count={30} />
        </ScrollView>
      </BottomSheet>

      {opener('fixed')}
      <BottomSheet
        {...sheet('fixed')}
        fixed
        title="Choose a country"
        search={{ value: search, onChangeText: setSearch, placeholder: 'Search' }}
        beforeList={<Text style={{ paddingHorizontal: 20 }}>Used before</Text>}
        empty={search ? { kind: 'search' } : undefined}
        footer={{ kind: 'button', label: 'Confirm', disabled: true }}
      >
        <ScrollView>
          <Rows count={5} />
        </ScrollView>
      </BottomSheet>

      {opener('empty')}
      <BottomSheet
        {...sheet('empty')}
        title="Choose a card"
        empty={{ kind: 'none', action: { label: 'Add a card', onPress: sheet('empty').onClose } }}
      />

      {opener('keyboard')}
      <BottomSheet {...sheet('keyboard')} aboveKeyboard surface="white" title="Enter the code">
        <Box style={{ padding: 8 }}>
          <Input placeholder="6 digits" keyboardType="number-pad" />
        </Box>
      </BottomSheet>

      {opener('fixed keyboard')}
      <BottomSheet
        {...sheet('fixed keyboard')}
        fixed
        title="Leave a note"
        footer={{ kind: 'button', label: 'Save' }}
      >
        <Box style={{ padding: 8 }}>
          <Input placeholder="Note" />
        </Box>
      </BottomSheet>

      {opener('overlays')}
      <BottomSheet {...overlays} title="Sheet with overlays">
        <VStack style={{ gap: 12, padding: 8 }}>
          <ToastOpeners />
          <DialogOpeners />
          <Opener
            label="Dialog from outside"
            onPress={() => showDialog({ title: 'Asked for by the screen' })}
          />
          <Opener label="Toast on the screen" onPress={() => toast.show('Behind the sheet')} />
          <Opener
            label="Close and ask"
            onPress={() => {
              // This queues a state update, so the sheet is still rendered as open when the next
              // line asks for the dialog. The sample exists for that overlap of one overlay
              // leaving and another arriving.
              overlays.onClose();
              // Uses the screen's showDialog, so the request does not depend on a component inside
              // the sheet that is closing.
              showDialog({ title: 'The sheet is gone' });
            }}
          />
          {opener('second')}
          <Opener label="Approval comes up" onPress={showApproval} />
        </VStack>
      </BottomSheet>
      <BottomSheet {...sheet('second')} title="Second sheet">
        <Rows count={2} />
      </BottomSheet>

      {opener('plain')}
      <Actionsheet {...sheet('plain')}>
        <ActionsheetContent height="50%">
          <ToastOpeners />
        </ActionsheetContent>
      </Actionsheet>
    </Openers>
  );
}

/** What a payment approval does to every window for as long as it is open. */
async function showApproval() {
  // The gate is a setting outside React, so no component here renders again because of it, and it
  // stays blocked until it is set back.
  setModalGateBlocked(true);
  await wait(1500);
  // Reached because wait does not reject. A step that can fail, put between the two calls, would
  // need a finally block, or the gate would stay blocked.
  setModalGateBlocked(false);
}

/**
 * The names in the arrays do double duty: they are stored as the open value, and for the first two
 * they are also the animation preset. The const assertions keep them as literals so that both uses
 * type-check. Buttons and modals are mapped separately, which keeps the two buttons side by side.
 * The inline form is placed in a box 200 high, to show it as part of the page.
 */
function ModalOpeners() {
  // Holds one name at a time, so opening one modal while another is open would replace it.
  const [open, setOpen] = useState<'fade' | 'slide' | 'centre' | 'inline'>();
  const close = () => setOpen(undefined);

  return (
    <Openers>
      {(['fade', 'slide'] as const).map((preset) => (
        <Opener key={preset} label={`Modal: ${preset}`} onPress={() => setOpen(preset)} />
      ))}
      {(['fade', 'slide'] as const).map((preset) => (
        <Modal key={preset} isOpen={open === preset} onClose={close} animationPreset={preset}>
          <ModalContent style={{ padding: 16, gap: 12 }}>
            <ModalHeader>
              <Text variant="heading-xs">Card details</Text>
            </ModalHeader>
            <ModalBody safeAreaBottom style={{ padding: 16 }}>
              <ToastOpeners />
            </ModalBody>
            <ModalFooter>
              <Button variant="primary" onPress={close}>
                Close
              </Button>
            </ModalFooter>
          </ModalContent>
        </Modal>
      ))}
      {(['centre', 'inline'] as const).map((form) => (
        <Opener key={form} label={`CenterModal: ${form}`} onPress={() => setOpen(form)} />
      ))}
      <CenterModal visible={open === 'centre'} onClose={close} title="Cashback">
        <Text variant="body-md">S$ 12.40 this month</Text>
      </CenterModal>
      <Box style={{ width: '100%', height: 200, backgroundColor: colors.background.form }}>
        <CenterModal
          inline
          visible={open === 'inline'}
          onClose={close}
          title="Cashback"
          width={240}
        >
          <Text variant="body-md">S$ 12.40 this month</Text>
        </CenterModal>
      </Box>
    </Openers>
  );
}

/**
 * Shaking is an event and not a state, so it is started through a ref handle. The same press can
 * be repeated without a flag to reset in between.
 */
function ShakingText() {
  // Null until ShakeAnimation has mounted, hence the optional call in the press handler.
  const shaking = useRef<ShakeHandle>(null);
  return (
    <HStack style={{ gap: 12, alignItems: 'center' }}>
      <ShakeAnimation ref={shaking}>
        <Text variant="body-md">I accept the agreement</Text>
      </ShakeAnimation>
      <Opener label="Shake" onPress={() => shaking.current?.shake()} />
    </HStack>
  );
}

/**
 * The avatars cover three cases: a picture, initials as children, and neither, with just a
 * background colour and a size given as a number.
 */
export const overlaySamples: readonly Sample[] = [
  { title: 'Toasts', element: <ToastOpeners /> },
  { title: 'Dialogs', element: <DialogOpeners /> },
  { title: 'Sheets', element: <SheetOpeners /> },
  { title: 'Modals', element: <ModalOpeners /> },
  {
    title: 'Payment in progress',
    element: (
      <HStack style={{ gap: 24 }}>
        <PaymentLoading type="gray" showPaying />
        <PaymentLoading type="gray" small showPaying />
      </HStack>
    ),
  },
  { title: 'Shake', element: <ShakingText /> },
  {
    title: 'Arrow, avatars',
    element: (
      <HStack style={{ gap: 12, alignItems: 'center' }}>
        <Text color="#468BDF">More</Text>
        <Arrows />
        <Avatar size="sm" source={{ uri: '/favicon.ico' }} />
        <Avatar style={{ backgroundColor: colors.background.highlight }}>
          <Text variant="heading-xs">ML</Text>
        </Avatar>
        <Avatar size={60} style={{ backgroundColor: colors.background.highlight }} />
      </HStack>
    ),
  },
];
