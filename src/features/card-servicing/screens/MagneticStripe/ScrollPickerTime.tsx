/*
 * Shows the two ends of a time window as boxes and lets the customer change them in a bottom
 * sheet. Pressing a box starts a new draft from the server's clock and opens the sheet on that
 * end; the wheels, the boxes and the clear button in the sheet then write into this draft. The
 * draft lives in the outer component, so the sheet holds no times of its own and reports changes
 * upwards. On completion the draft is checked again, and either a fault keeps the sheet open or
 * the finished window goes to the caller.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { serverNow } from '@/engine/http/serverClock';
import { useLocalization, useSubmit } from '@/hooks';
import { BottomSheet, Delete, HStack, Pressable, Text, useDialog, VStack } from '@/kit';
import { ScrollPicker } from './ScrollPicker';
import { TimeBox } from './TimeBox';
import {
  checkTime,
  type TimeWindow,
  USUAL_WINDOW_MS,
  type WindowFault,
  type WindowField,
} from './windowRules';

const fields = ['start', 'end'] as const satisfies WindowField[];

const names = { start: 'time_start', end: 'time_end' } as const;
/**
 * Asked for when an end is empty on completion; the messages for times out of range come from the
 * window rules.
 */
const pleaseChoose = { start: 'time_start_please', end: 'time_end_please' } as const;

/** What is being chosen in the sheet. */
type Draft = Partial<TimeWindow> & {
  /** Where the wheels stand while there is no time. */
  openedAt: number;
  /**
   * The end that the wheels write to, and the one whose box is marked as active.
   */
  editing: WindowField;
};

type ScrollPickerTimeProps = {
  defaultStart?: number;
  defaultEnd?: number;
  isDisable: boolean;
  onConfirm: (window: TimeWindow) => void;
};

/** The start and the end of a window, and the sheet in which the customer sets them. */
export function ScrollPickerTime({
  defaultStart,
  defaultEnd,
  isDisable,
  onConfirm,
}: ScrollPickerTimeProps) {
  const [isOpen, setOpen] = useState(false);
  const [draft, setDraft] = useState<Draft>({ openedAt: 0, editing: 'start' });
  const shown = { start: defaultStart, end: defaultEnd };

  // Both ends are set anew on each opening, whichever box was pressed. Pressed at 10:25, the draft
  // runs from 10:25 to 10:25 the next day; the times shown on the page don't enter it.
  const setStartAndEndTime = (editing: WindowField) => {
    const now = serverNow();
    setDraft({ openedAt: now, start: now, end: now + USUAL_WINDOW_MS, editing });
    setOpen(true);
  };

  return (
    <>
      <TimeBoxes times={shown} isDisabled={isDisable} onPress={setStartAndEndTime} />
      <WindowSheet
        isOpen={isOpen}
        draft={draft}
        onChange={(changes) => setDraft((known) => ({ ...known, ...changes }))}
        onClose={() => setOpen(false)}
        onConfirm={(window) => {
          setOpen(false);
          onConfirm(window);
        }}
      />
    </>
  );
}

type WindowSheetProps = {
  isOpen: boolean;
  draft: Draft;
  onChange: (changes: Partial<Draft>) => void;
  onClose: () => void;
  onConfirm: (window: TimeWindow) => void;
};

function WindowSheet({ isOpen, draft, onChange, onClose, onConfirm }: WindowSheetProps) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const { start, end, editing, openedAt } = draft;
  // Marks faulty boxes while choosing, measured from the opening of the sheet. A cleared end
  // yields no mark here; it is asked for on completion.
  const faults = start && end ? checkTime({ start, end }, openedAt) : [];

  const { submit: complete } = useSubmit(async () => {
    // Looks at the start before the end, so after clearing both the customer is asked for the
    // start first.
    const missing = fields.find((field) => draft[field] === undefined);
    // The clock is read again, since the hour may have turned while the sheet was open. Opened at
    // 10:50 and completed at 11:05, an untouched start of 10:50 lies before 11:00 and is refused.
    // Of several faults the first is taken; an empty list leaves this undefined.
    const [fault]: (WindowFault | undefined)[] = missing
      ? [{ field: missing, message: pleaseChoose[missing] }]
      : checkTime(draft as TimeWindow, serverNow());
    if (!fault) return onConfirm(draft as TimeWindow);
    // Turns the wheels to the faulty end, so that the customer can mend it once the dialog is
    // gone.
    onChange({ editing: fault.field });
    showDialog({ content: t(fault.message), hideCancelText: true });
  });

  return (
    <BottomSheet
      isOpen={isOpen}
      title={t('time_custom_date')}
      onClose={onClose}
      footer={{ kind: 'button', label: t('common_completed'), onPress: complete }}
    >
      <VStack style={styles.sheet}>
        <HStack style={styles.line}>
          <TimeBoxes
            times={draft}
            active={editing}
            wrong={faults.map(({ field }) => field)}
            onPress={(field) => onChange({ editing: field })}
          />
          <Pressable
            accessibilityLabel={t('common_clear_text')}
            hitSlop={12}
            onPress={() => onChange({ start: undefined, end: undefined })}
          >
            <Delete width={20} height={20} />
          </Pressable>
        </HStack>
        <ScrollPicker
          defaultTime={draft[editing] ?? openedAt}
          earliest={openedAt}
          onChangeFun={(moment) => onChange({ [editing]: moment })}
        />
      </VStack>
    </BottomSheet>
  );
}

type TimeBoxesProps = {
  times: Partial<TimeWindow>;
  active?: WindowField;
  wrong?: WindowField[];
  isDisabled?: boolean;
  onPress: (field: WindowField) => void;
};

/**
 * Serves both the page and the sheet. The page passes neither an active nor a wrong end, so
 * nothing is marked there.
 */
function TimeBoxes({ times, active, wrong = [], isDisabled, onPress }: TimeBoxesProps) {
  const { t } = useLocalization();
  const box = (field: WindowField) => (
    <TimeBox
      name={t(names[field])}
      time={times[field]}
      active={active === field}
      timeError={wrong.includes(field)}
      isDisabled={isDisabled}
      onPress={() => onPress(field)}
    />
  );
  return (
    <HStack style={[styles.line, styles.boxes]}>
      {box('start')}
      <Text color="text-sec">-</Text>
      {box('end')}
    </HStack>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 16, paddingHorizontal: 8, paddingTop: 8 },
  line: { alignItems: 'center', gap: 8 },
  boxes: { flex: 1 },
});
