/*
 * Renders the four scrolling components with no content and checks that
 * `keyboardShouldPersistTaps` reaches the root host element as 'handled', so that a child's own
 * press still counts while the keyboard is up.
 */
import { render, screen } from '@testing-library/react-native';
import { FlatList } from './FlatList';
import { KeyboardAwareScrollView } from './KeyboardAwareScrollView';
import { ScrollView } from './ScrollView';
import { SectionList } from './SectionList';

test.each(
  Object.entries({
    FlatList: <FlatList data={[]} renderItem={null} />,
    KeyboardAwareScrollView: <KeyboardAwareScrollView />,
    ScrollView: <ScrollView />,
    SectionList: <SectionList sections={[]} />,
  }),
)('%s takes no tap on what it holds while the keyboard is up', (_, list) => {
  render(list);
  expect(screen.root.props.keyboardShouldPersistTaps).toBe('handled');
});
