import type { Page } from 'playwright-core';

/** As the application stores it once its guides were followed to their end. */
const guidesSeen = {
  global: JSON.stringify({
    homeNewUserGuideFlag: 1,
    homeNewFeatrueGuideFlag: 1,
    homeCurrencyGuideFlag: 2,
    homeCashHubGuideFlag: 1,
    tessaryFirstOpenGuideFlag: false,
    tessaryCurrencyGuideFlag: 2,
  }),
  _persist: JSON.stringify({ version: 6, rehydrated: true }),
};

/** What else the home may ask, by a text of it, with the button that says no. */
const invitations = [
  { text: /^(Your Kestra Card Is Ready|您的Kestra卡已就绪)$/, answer: /^(Close|关闭)$/ },
  { text: /^(Enable notification permissions|开启通知权限)$/, answer: /^(Close|关闭)$/ },
  {
    text: /^(Would you like to enable login by Touch|您是否要开启面容或指纹登录)/,
    answer: /^(Cancel|取消)$/,
  },
  { text: /^\*(T&Cs apply|须遵守条款与条件)/, answer: /^(Close|关闭)$/ },
  { text: /^(Privacy Policy Update|隐私政策更新)$/, answer: /^(Close|关闭)$/ },
];

/**
 * Has a new phone know the guides of the home already, and says no to whatever the home asks, as soon
 * as it is in the way of the next step.
 */
export async function declineInvitations(page: Page): Promise<void> {
  await page.addInitScript((record) => {
    // Pages inside the application know no guides, and some have no storage.
    if (window.top === window && window.origin !== 'null') localStorage['persist:root'] ??= record;
  }, JSON.stringify(guidesSeen));

  for (const { text, answer } of invitations) {
    const dialog = page
      .locator('[aria-modal=true]')
      .filter({ has: page.getByText(text) })
      .last();
    await page.addLocatorHandler(dialog, async () => {
      const button = dialog.getByRole('button', { name: answer });
      // One that is just making room for a payment to approve needs no answer.
      await button.click({ timeout: 2000 }).catch(() => {});
    });
  }
}
