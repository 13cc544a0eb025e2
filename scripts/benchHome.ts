import { exportedApplication } from '../e2e/ApplicationUnderTest';
import { declineInvitations } from '../e2e/declineInvitations';
import { launchBrowser, openPhone } from '../e2e/launchBrowser';
import { Phone } from '../e2e/Phone';
import { createSandbox } from '../sandbox/createSandbox';

type HomeFigures = {
  /** Milliseconds from the sign-in's request until cards, totals and shortcuts are there. */
  filledAfter: number;
  /** How often React drew something on the home tab for one more visit, which refreshes it. */
  drawings: number;
};

/** Signs in to an exported build, with nothing cached, and comes back to the home tab. */
export async function measureHome(directory: string): Promise<HomeFigures> {
  const sandbox = createSandbox({ application: { directory } });
  const application = exportedApplication(directory);
  const browser = await launchBrowser(application, await sandbox.listen(0));
  try {
    const page = await (await openPhone(browser)).newPage();
    // The compiler names functions through a helper that the page doesn't have.
    await page.addInitScript('globalThis.__name = (named) => named');
    await page.addInitScript(countHomeDrawings);
    await declineInvitations(page);
    const phone = new Phone(page, sandbox, application);
    const signIn = page.waitForRequest(/login\/password/).then(() => performance.now());
    await phone.signIn();
    // Seen by the page itself: the hand that declines invitations would be waited for.
    await page.waitForFunction(
      (texts) => texts.every((text) => document.body.textContent.match(text)),
      ['SPEND LIMIT\\D*\\d[\\d,]*\\.\\d\\d', 'Solvane Card', 'Card Management'],
    );
    const filledAfter = performance.now() - (await signIn);

    const comeBack = async () => {
      await page.getByRole('tab', { name: 'Receive' }).click();
      await page.getByRole('tab', { name: 'Home' }).click();
      await page.waitForTimeout(1000);
      return page.evaluate(() => window.homeDrawings);
    };
    // The first time also answers what the home asks.
    const before = await comeBack();
    const after = await comeBack();
    return { filledAfter, drawings: after - before };
  } finally {
    await browser.close();
    await sandbox.close();
  }
}

/** As much as is needed here of what React keeps of a component or an element. */
type Fiber = {
  tag: number;
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  return: Fiber | null;
  alternate: Fiber | null;
  memoizedProps: { 'data-testid'?: string } | null;
};

declare global {
  // biome-ignore lint/style/useConsistentTypeDefinitions: adds to the browser's own
  interface Window {
    homeDrawings: number;
    __REACT_DEVTOOLS_GLOBAL_HOOK__: object;
  }
}

/** Runs in the page, before the application: React reports each of its commits to developer tools. */
function countHomeDrawings(): void {
  const ELEMENT = 5;
  const DRAWN = 1;
  const isHome = (fiber: Fiber) =>
    fiber.tag === ELEMENT && fiber.memoizedProps?.['data-testid'] === 'home';

  function isOnHome(fiber: Fiber): boolean {
    for (let outer: Fiber | null = fiber; outer; outer = outer.return) {
      if (isHome(outer)) return true;
    }
    let inner: Fiber | null = fiber;
    while (inner && inner.tag !== ELEMENT) inner = inner.child;
    return inner !== null && isHome(inner);
  }

  /** What a commit has not touched hangs on the same objects as before. */
  function hasDrawnHome(fiber: Fiber): boolean {
    if (fiber.tag !== ELEMENT && fiber.flags & DRAWN && isOnHome(fiber)) return true;
    if (fiber.child === fiber.alternate?.child) return false;
    for (let child = fiber.child; child; child = child.sibling) {
      if (hasDrawnHome(child)) return true;
    }
    return false;
  }

  window.homeDrawings = 0;
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberUnmount: () => {},
    onCommitFiberRoot: (_renderer: number, root: { current: Fiber }) => {
      if (hasDrawnHome(root.current)) window.homeDrawings += 1;
    },
  };
}
