/*
 * Goes through the gallery list to check that no route name repeats and that each component,
 * opened by itself, shows several texts without calling the server.
 */
import { screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { galleries } from './routes';

const { server } = prepareScreenTests();

it('registers each gallery once', () => {
  const names = galleries.map(({ routeName }) => routeName);
  expect(names).toEqual([...new Set(names)]);
});

it.each(galleries)('$routeName shows its components without the server', async (gallery) => {
  // Routes hold a function that returns the component, so it is called here first.
  await openAlone(gallery.getComponent() as ComponentType);
  expect(screen.getAllByText(/\w/).length).toBeGreaterThan(1);
  expect(server.calls).toEqual([]);
});
