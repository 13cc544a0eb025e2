import { View } from 'react-native';
import { Container, Text } from '@/kit';
import { SMALL_PHONE, setWindowSize } from './layOutAsPhone';
import { openAlone } from './openAlone';
import { prepareScreenTests } from './prepareScreenTests';
import { whatNobodyReaches } from './whatNobodyReaches';

prepareScreenTests();
setWindowSize(SMALL_PHONE);

test.each([
  [
    'a text in a view without height, over the one below it',
    <View key="view" style={{ flex: 1, padding: 16 }}>
      <Text>Above</Text>
    </View>,
    ['Above: in a view without height'],
  ],
  [
    'nothing of a badge on a view without height',
    <View key="view">
      <Text style={{ position: 'absolute', right: 0 }}>New</Text>
    </View>,
    [],
  ],
  [
    'nothing of columns whose widths are no whole pixels',
    <View key="view" style={{ flexDirection: 'row' }}>
      {['A', 'B', 'C'].map((text) => (
        <View key={text} style={{ flex: 1, overflow: 'hidden' }}>
          <Text>{text}</Text>
        </View>
      ))}
    </View>,
    [],
  ],
])('tells %s', async (_, view, told) => {
  await openAlone(() => (
    <Container>
      {view}
      <Text>Below</Text>
    </Container>
  ));
  expect(await whatNobodyReaches()).toEqual(told);
});
