/*
 * Records when each page renders and when its effect runs, to check that the neighbouring page
 * waits for the one in front.
 */
import { render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Application } from '@/testing/Application';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { layOut } from '@/testing/userActions';
import { TabbedPages } from './TabbedPages';

prepareScreenTests();

type PageProps = { name: string; steps: string[] };

function Page({ name, steps }: PageProps) {
  // Pushed while rendering, whereas the entry below waits for the commit.
  steps.push(`${name} is drawn`);
  useEffect(() => void steps.push(`${name} appears`), [name, steps]);
  return null;
}

test('the page in front appears before the one beside it is drawn', async () => {
  const steps: string[] = [];
  const pages = ['First', 'Second'].map((label) => ({
    label,
    page: <Page name={label} steps={steps} />,
  }));
  render(<TabbedPages pages={pages} activeIndex={1} onChange={() => {}} />, {
    wrapper: Application,
  });
  await layOut();
  // The second page is in front, so plain list order could not produce this result.
  expect(steps.slice(0, 2)).toEqual(['Second is drawn', 'Second appears']);
  expect(steps).toContain('First appears');
});
