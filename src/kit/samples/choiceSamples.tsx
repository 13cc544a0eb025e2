/*
 * Gathers the selection controls, from checkboxes and radios to sliders, dropdowns and select
 * sheets, into one list of titled samples. Controls that need a value from outside get a small
 * wrapper component that holds it in React state, passes it down and takes changes back through a
 * callback. The pickers join two controls in this way: a press on the dropdown opens the sheet,
 * the sheet reports a choice, and the new state feeds both. State belongs to a mounted wrapper, so
 * two samples built from the same wrapper do not affect each other. The option list and the
 * dropdown states are constants built when the module loads.
 */
import { useState } from 'react';
import { colors } from '@/design/colors';
import { Button } from '../buttons/Button';
import { Checkbox } from '../choice/Checkbox';
import { CheckboxGroup } from '../choice/CheckboxGroup';
import { CheckboxText } from '../choice/CheckboxText';
import { Dropdown, type DropdownProps } from '../choice/Dropdown';
import { Option } from '../choice/Option';
import { OptionBank } from '../choice/OptionBank';
import { Radio } from '../choice/Radio';
import { RadioGroup } from '../choice/RadioGroup';
import type { SelectOption } from '../choice/SelectOption';
import { SelectSheet } from '../choice/SelectSheet';
import {
  Slider,
  SliderFilledTrack,
  type SliderProps,
  SliderThumb,
  SliderTrack,
} from '../choice/Slider';
import { Switch } from '../choice/Switch';
import { Steps } from '../display/Steps';
import {
  FormControl,
  FormControlErrorMessage,
  FormControlHelperText,
  FormControlLabel,
} from '../inputs/FormControl';
import { Input } from '../inputs/Input';
import { Box } from '../layout/Box';
import { FormCard, FormCardBody, FormCardHeader } from '../layout/FormCard';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { useDisclose } from '../overlays/useDisclose';
import { Heading } from '../text/Heading';
import { Text } from '../text/Text';
import { longTexts } from './longTexts';
import type { Sample } from './Sample';

/**
 * CheckboxText is given its ticked state as a prop here, so this wrapper keeps it and hands the
 * setter straight over as onChange. It starts unticked.
 */
function Agreement({ label }: { label: string }) {
  const [isAgreed, setAgreed] = useState(false);
  return <CheckboxText selected={isAgreed} onChange={setAgreed} label={label} />;
}

/**
 * With both defaults the switch starts off and enabled. startsOn is read on the first render and
 * ignored afterwards, because useState keeps its own value from then on; isDisabled is passed
 * through on each render.
 */
function Toggle({ isDisabled = false, startsOn = false }) {
  const [isOn, setOn] = useState(startsOn);
  return <Switch isChecked={isOn} onToggle={setOn} isDisabled={isDisabled} />;
}

/**
 * Sixty options with the awkward cases mixed in. An index that leaves 3 when divided by 7 gets a
 * long label, so 3, 10, 17 and so on up to 59 do, while index 4 reads "Option 4 选项". Index 2 is
 * the disabled one. Values are the indexes as strings, which is what the pickers compare against,
 * and option 12 carries the keyword "+12". The short slices taken below still contain a disabled
 * and a long entry, since both fall within the first five.
 */
const manyOptions: SelectOption[] = Array.from({ length: 60 }, (_, index) => ({
  value: String(index),
  label: index % 7 === 3 ? `${index} ${longTexts.en}` : `Option ${index} 选项`,
  keywords: [`+${index}`],
  disabled: index === 2,
}));

/**
 * The dropdown and the sheet share one open flag and one value. A press on the dropdown sets the
 * flag, and the sheet gets onClose to clear it and setValue to store a choice.
 */
function Picker({ label, options }: { label: string; options: SelectOption[] }) {
  const { isOpen, onOpen, onClose } = useDisclose();
  const [value, setValue] = useState<string>();
  // State holds the option's value, while the dropdown shows a label, so the label is looked up on
  // each render. Value "4" gives "Option 4 选项". Before a choice, or with an empty list, find
  // returns undefined and the dropdown gets no value next to its placeholder.
  const chosen = options.find((option) => option.value === value);
  return (
    <>
      <Dropdown
        label={label}
        placeholder="Please select 请选择"
        value={chosen?.label}
        open={isOpen}
        onPress={onOpen}
      />
      <SelectSheet
        title={label}
        isOpen={isOpen}
        onClose={onClose}
        options={options}
        value={value}
        onChange={setValue}
        searchPlaceholder="Search 搜索"
      />
    </>
  );
}

/**
 * The several-choice form of the picker, with an array of values as state. Chips are made by
 * filtering the options, not the values, so they follow the order of the list: picking "0" after
 * "1" and "5" puts its chip first. Removing a chip filters its key out, so ["1", "5"] without "1"
 * becomes ["5"], and the sheet sees the same array.
 */
function MultiPicker() {
  const { isOpen, onOpen, onClose } = useDisclose();
  // These must be strings equal to option values within the slice below; a value outside it would
  // stay in the state without a chip.
  const [values, setValues] = useState(['1', '5']);
  const options = manyOptions.slice(0, 10);
  return (
    <>
      <Dropdown
        label="Several picks"
        placeholder="Please select 请选择"
        chips={options
          .filter((option) => values.includes(option.value))
          .map((option) => ({ key: option.value, label: option.label }))}
        onRemoveChip={(key) => setValues(values.filter((value) => value !== key))}
        open={isOpen}
        onPress={onOpen}
      />
      <SelectSheet
        mode="multi"
        title="Several picks"
        isOpen={isOpen}
        onClose={onClose}
        options={options}
        value={values}
        onChange={setValues}
      />
    </>
  );
}

/**
 * One set of props for each look of the dropdown, spread onto it in the list below. Some entries
 * combine props on purpose, such as an error text on a disabled dropdown, or chips of which one is
 * disabled and one has a long label. The array is never reordered, which is what lets its index
 * serve as the React key.
 */
const dropdownStates: DropdownProps[] = [
  { placeholder: 'Please select 请选择' },
  { value: 'Chosen' },
  { value: longTexts.en, label: 'Label 标签' },
  { value: 'Open', open: true },
  { placeholder: 'Please select', errorText: 'Please choose your nationality 请选择国籍' },
  { value: 'Disabled', disabled: true, errorText: 'Never shown' },
  {
    chips: [
      { key: 'a', label: 'Salary 工资' },
      { key: 'b', label: 'Investment income' },
      { key: 'c', label: 'Fixed', disabled: true },
      { key: 'd', label: longTexts.en },
    ],
    // The chips are constants, so removing one changes nothing here; MultiPicker is the sample in
    // which chips really go.
    onRemoveChip: () => {},
  },
];

/**
 * The slider keeps its own position, starting from the defaultValue in the spread props. The state
 * here is a copy fed by onChange, used for the number beside the track. Since accessibilityLabel
 * and onChange come after the spread, they win over the same props from a caller.
 */
function PlainSlider(props: SliderProps) {
  // The number must be right before the first change, so it starts from the same default: 20 shows
  // 20 at once. Without a default it shows 0.
  const [value, setValue] = useState(props.defaultValue ?? 0);
  return (
    <HStack style={{ gap: 12, alignItems: 'center' }}>
      <Box style={{ flex: 1 }}>
        <Slider {...props} accessibilityLabel="Amount" onChange={setValue}>
          <SliderTrack backgroundColor={colors.background.formStrong}>
            <SliderFilledTrack style={{ backgroundColor: colors.brand.blue }} />
          </SliderTrack>
          <SliderThumb style={{ backgroundColor: colors.brand.blue }} />
        </Slider>
      </Box>
      <Text variant="body-md" style={{ width: 32 }}>
        {value}
      </Text>
    </HStack>
  );
}

/**
 * The elements are created once, at load, but the components inside them run when a sample is
 * mounted, which is why hooks live in the wrappers and not here. Controls given a default value,
 * such as the plain checkboxes and the radio group, are used without a wrapper.
 */
export const choiceSamples: readonly Sample[] = [
  {
    title: 'Checkbox',
    element: (
      <VStack style={{ gap: 12 }}>
        <HStack style={{ gap: 12 }}>
          <Checkbox size="xs" defaultIsChecked />
          <Checkbox size="sm" defaultIsChecked />
          <Checkbox size="md" defaultIsChecked />
          <Checkbox size="lg" defaultIsChecked />
          <Checkbox size="lg" defaultIsChecked shape="square" />
          <Checkbox size="lg" shape="square" />
          <Checkbox size="lg" />
          <Checkbox size="lg" defaultIsChecked isDisabled />
          <Checkbox size="lg" isDisabled />
        </HStack>
        <Checkbox>Ticked by a press 勾选</Checkbox>
        <Checkbox isDisabled defaultIsChecked shape="square">
          Disabled
        </Checkbox>
        <Checkbox>{longTexts.en}</Checkbox>
      </VStack>
    ),
  },
  {
    title: 'CheckboxGroup',
    element: (
      <CheckboxGroup defaultValue={['b']} shape="square" style={{ gap: 12 }}>
        <Checkbox value="a">First</Checkbox>
        <Checkbox value="b">Second</Checkbox>
        <Checkbox value="c" isDisabled>
          Third, disabled
        </Checkbox>
      </CheckboxGroup>
    ),
  },
  {
    title: 'CheckboxText',
    element: (
      <VStack style={{ gap: 12 }}>
        <Agreement label="I agree" />
        <Agreement label={longTexts.en} />
        <Agreement label={longTexts.zh} />
        <CheckboxText selected readOnly label="Read-only" />
      </VStack>
    ),
  },
  {
    title: 'RadioGroup',
    element: (
      <RadioGroup defaultValue="a" style={{ gap: 12 }}>
        <Radio value="a">First 第一项</Radio>
        <Radio value="b">{longTexts.en}</Radio>
        <Radio value="c" isDisabled>
          Disabled
        </Radio>
      </RadioGroup>
    ),
  },
  {
    title: 'Switch',
    element: (
      <HStack style={{ gap: 16 }}>
        <Toggle />
        <Toggle startsOn />
        <Toggle isDisabled />
        <Toggle isDisabled startsOn />
      </HStack>
    ),
  },
  {
    title: 'Steps',
    element: (
      <VStack style={{ gap: 16 }}>
        <Steps labels={['Identity', 'Personal details', 'Employment', 'Review']} current={2} />
        <Steps labels={['身份验证', '个人资料', '确认']} current={3} />
        <Steps labels={['Verify your identity documents', longTexts.en]} current={1} />
      </VStack>
    ),
  },
  {
    title: 'Slider',
    element: (
      <VStack style={{ gap: 16 }}>
        <PlainSlider size="sm" defaultValue={20} />
        <PlainSlider step={10} defaultValue={50} />
        <PlainSlider size="lg" defaultValue={80} showHalo={false} />
        <Slider defaultValue={100}>
          <SliderTrack gradient={{ colors: ['#5CE59D', '#86B2FF'], start: [0, 0], end: [1, 0] }} />
          <SliderThumb style={{ backgroundColor: colors.brand.blue }} />
        </Slider>
      </VStack>
    ),
  },
  {
    title: 'Dropdown',
    element: (
      <VStack style={{ gap: 16 }}>
        {dropdownStates.map((state, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a fixed list
          <Dropdown key={index} {...state} />
        ))}
      </VStack>
    ),
  },
  {
    title: 'SelectSheet',
    element: (
      <VStack style={{ gap: 16 }}>
        <Picker label="Few options" options={manyOptions.slice(0, 5)} />
        <Picker label="Many options" options={manyOptions} />
        <Picker label="No options" options={[]} />
        <MultiPicker />
      </VStack>
    ),
  },
  {
    title: 'Option and OptionBank',
    element: (
      <Box card style={{ paddingHorizontal: 8, paddingVertical: 8 }}>
        <Option label="Single, chosen" selected />
        <Option label={longTexts.en} />
        <Option label="Several, chosen" type="multi" selected />
        <Option label="Several 多选" type="multi" />
        <Option label="Disabled" type="multi" selected disabled />
        <OptionBank bankName="A bank without a logo" selected />
        <OptionBank bankName={longTexts.en} cardNumber="**** **** **** 1234" selected />
        <OptionBank bankName="Disabled" cardNumber="**** 1234" disabled />
        <OptionBank
          bankName="With an end of its own"
          trailing={<Text color="text-link">Add</Text>}
        />
      </Box>
    ),
  },
  {
    title: 'Form section',
    element: (
      <FormCard>
        <FormCardHeader subHeader="As shown on your passport" subHeader2="请按护照填写">
          Personal details
        </FormCardHeader>
        <FormCardBody>
          <FormControl style={{ gap: 0 }}>
            <FormControlLabel>Name 姓名</FormControlLabel>
            <Input placeholder="Please enter" error />
            <FormControlErrorMessage>Please enter your name</FormControlErrorMessage>
            <FormControlHelperText>In capital letters</FormControlHelperText>
          </FormControl>
          <Dropdown label="Nationality" placeholder="Please select" />
          <Heading>Heading 标题</Heading>
          <Button variant="primary" size="lg" widthFull>
            Continue
          </Button>
        </FormCardBody>
      </FormCard>
    ),
  },
];
