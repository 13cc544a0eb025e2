/*
 * Lays out a filling sheet with search field, a tall block before the list and two options in a
 * low space, and checks that the first option still ends inside it.
 */
import { View } from 'react-native';
import { layOutAsPhone, readText, setWindowSize } from '@/testing/layOutAsPhone';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { OptionList } from '../choice/OptionList';
import { Text } from '../text/Text';
import { BottomSheetSections } from './BottomSheetSections';

prepareScreenTests();

/** What the keyboard leaves of a sheet on a small phone. */
const LOW = { width: 320, height: 243 };

/**
 * Value and label are the same, so the row can be found by its text.
 */
const options = ['Albania', 'Algeria'].map((label) => ({ value: label, label }));

it('shows a row of its list also where the keyboard leaves little room', async () => {
  setWindowSize(LOW);
  await openAlone(() => (
    <View style={{ height: LOW.height }}>
      <BottomSheetSections
        isFilling
        search={{ value: '', onChangeText: () => {} }}
        beforeList={<View style={{ height: 130 }} />}
      >
        <OptionList isFilling options={options} row={({ label }) => <Text>{label}</Text>} />
      </BottomSheetSections>
    </View>
  ));
  const row = (await layOutAsPhone()).find((view) => readText(view) === 'Albania');
  // If no row is found, the value is undefined and the matcher throws, so a missing row fails too.
  expect(row?.area.bottom).toBeLessThanOrEqual(LOW.height);
});
