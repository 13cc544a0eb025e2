/*
 * Runs useLocalization inside a real store and WrappedIntlProvider, with a small screen that
 * reports its mounts and the records it receives. Pressing its text dispatches the change of
 * language, which travels through the store and the provider back to a newly mounted screen.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { localizationSlice } from '@/engine/store/slices/localizationSlice';
import { type Localization, useLocalization } from './useLocalization';
import { WrappedIntlProvider } from './WrappedIntlProvider';

type Observer = { onMount: () => void; onRender: (localization: Localization) => void };

function Screen({ onMount, onRender }: Observer) {
  const localization = useLocalization();
  // The mock keeps its identity, so this effect runs once per mount and its calls count mounts.
  useEffect(onMount, [onMount]);
  // Without a dependency list the effect runs after every render of the screen, so each record
  // that a render receives is reported.
  useEffect(() => {
    onRender(localization);
  });
  return (
    <Text onPress={() => localization.changeLanguage('zh')}>{localization.t('common_back')}</Text>
  );
}

/**
 * The cast lets a test store a language that the type forbids, as the last test does.
 */
function renderInLanguage(lang: string) {
  const mounted = jest.fn();
  // A Set compares objects by identity, so an equal but newly made record would raise its size.
  const handles = new Set<Localization>();
  const store = configureStore({
    reducer: { localization: localizationSlice.reducer },
    preloadedState: { localization: { lang: lang as 'en' } },
  });
  const tree = (
    <Provider store={store}>
      <WrappedIntlProvider>
        <Screen onMount={mounted} onRender={(handle) => void handles.add(handle)} />
      </WrappedIntlProvider>
    </Provider>
  );
  const { rerender } = render(tree);
  return { store, mounted, handles, renderAgain: () => rerender(tree) };
}

test('a change of language is stored and mounts the screens afresh in the new one', () => {
  const { store, mounted } = renderInLanguage('en');

  fireEvent.press(screen.getByText('Back'));
  expect(screen.getByText('返回')).toBeTruthy();
  expect(store.getState().localization.lang).toBe('zh');
  // One mount in English and one in Chinese. The hook keeps its first record in state, so without
  // the second mount the old texts would stay.
  expect(mounted).toHaveBeenCalledTimes(2);

  fireEvent.press(screen.getByText('返回'));
  // Choosing the language that is already active must not mount anything again.
  expect(mounted).toHaveBeenCalledTimes(2);
});

test('a component keeps its texts and operations from render to render', () => {
  const { handles, renderAgain } = renderInLanguage('en');
  act(renderAgain);
  expect(handles.size).toBe(1);
});

// The name 'toString' is there because every plain object inherits it, so a bare property lookup
// would take it for a known language.
test.each(['', 'fr', 'toString'])('the unknown stored language %p shows English', (lang) => {
  renderInLanguage(lang);
  expect(screen.getByText('Back')).toBeTruthy();
});
