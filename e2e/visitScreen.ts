import type { Locator, Page } from 'playwright-core';
import type { FaultedScreen } from './faultedScreens';
import type { Phone } from './Phone';

export async function open(phone: Phone, { opens }: Pick<FaultedScreen, 'opens'>): Promise<void> {
  if ('tab' in opens) return openTab(phone, opens.tab);
  const { route, parameters = {}, isClosed } = opens;
  if (isClosed) await moveOn(phone, 'navigate', route, parameters);
  else await phone.tapNotification({ screen: route, params: JSON.stringify(parameters) });
}

/**
 * Has the screen in front move on by itself, for those that follow on others: neither links nor
 * notifications open them. React keeps what it has drawn with the element that it draws into.
 */
async function moveOn({ page }: Phone, move: 'navigate' | 'popToTop', ...to: unknown[]) {
  await page.evaluate(
    ([by, destination]) => {
      type Drawn = {
        child?: Drawn;
        sibling?: Drawn;
        memoizedProps?: { navigation?: Record<string, (...to: unknown[]) => void> };
      };
      const findNavigation = (
        drawn?: Drawn,
      ): Record<string, (...to: unknown[]) => void> | undefined => {
        if (!drawn) return undefined;
        const own = drawn.memoizedProps?.navigation;
        if (own?.[by]) return own;
        return findNavigation(drawn.child) ?? findNavigation(drawn.sibling);
      };
      const root = document.getElementById('root') ?? document.body;
      const [, drawing] = Object.entries(root).find(([key]) => key.startsWith('__react')) ?? [];
      findNavigation(drawing)?.[by]?.(...destination);
    },
    [move, to] as const,
  );
}

export async function openTab({ page }: Phone, name: string): Promise<void> {
  await page.getByRole('tab', { name }).click();
}

type Leaving = Pick<FaultedScreen, 'opens' | 'leavesBy'>;

export async function leave(phone: Phone, { opens, leavesBy }: Leaving): Promise<void> {
  if ('tab' in opens) return openTab(phone, opens.tab === 'Receive' ? 'Profile' : 'Receive');
  if (opens.isClosed) return moveOn(phone, 'popToTop');
  const back = backButton(phone);
  // Some screens leave by themselves when they have nothing to show.
  if (!(await back.count())) return;
  // It lies over the page; the first touch beside it closes it.
  if (await isSeen(phone.page, 'Security Keypad')) await phone.tapButton('Close');
  await back.click();
  if (leavesBy) await phone.tapButton(leavesBy);
  await back.waitFor({ state: 'detached' });
}

export function backButton({ page }: Phone): Locator {
  return page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true }).last();
}

export async function isSeen(page: Page, text: string | RegExp): Promise<boolean> {
  return (await page.getByText(text).filter({ visible: true }).count()) > 0;
}
