/*
 * Tries out the tools that the application offers its testers, from feature flags and navigation
 * to played payments and captured requests. Every journey asks for `usesDebugTools` and opens its
 * tools by `openTool`; where a tool leads to another page, `seePanelGone` waits until the panel no
 * longer covers it. Two journeys reach beyond the phone: one starts a second sandbox server, the
 * other runs a copied command in a shell.
 */
import { execFileSync } from 'node:child_process';
import { deploymentSettings } from '../deploymentSettings';
import { createSandbox } from '../sandbox/createSandbox';
import { beginWithoutCards } from './chooseTravelCard';
import { hearComplaints } from './hearComplaints';
import { journey } from './journey';
import type { Phone } from './Phone';

const usesDebugTools = true;

async function openTool(phone: Phone, title: string): Promise<void> {
  await phone.page.getByRole('button', { name: 'DEV', exact: true }).click();
  // The dash that follows a title in the menu is part of the text sought, so the same word
  // elsewhere is not taken for the entry.
  await phone.tapText(`${title} — `);
}

/** What the phone's own button does is the Escape key's in a browser. */
const goBack = ({ page }: Phone) => page.keyboard.press('Escape');

const seePanelGone = ({ page }: Phone) =>
  page.getByText('Close', { exact: true }).waitFor({ state: 'detached' });

journey(
  'A tester looks at a tool, and leads the application anywhere',
  async (phone) => {
    await phone.signIn();
    await openTool(phone, 'Feature Flags');
    await phone.seeText('multiCurrencyFlag');
    // The first step back leads from the tool to the menu, the second closes the panel.
    await goBack(phone);
    await phone.seeText('Debug Center');
    await goBack(phone);
    await seePanelGone(phone);

    await openTool(phone, 'Navigation');
    // The capitals show that the filter ignores case: "LOGINS" still finds "LoginSetting".
    await phone.page.getByPlaceholder('Filter routes by name').fill('LOGINS');
    await phone.tapText('LoginSetting');
    await seePanelGone(phone);
    await phone.page.getByRole('switch').waitFor();
  },
  { usesDebugTools },
);

// The title is a text that each gallery shows in the language chosen, so it proves both the page
// and its language.
for (const [language, title] of [
  ['en', 'Loading'],
  ['zh', '加载中'],
] as const) {
  journey(
    `A tester looks at every gallery before anybody has signed in (${language})`,
    async (phone) => {
      // Complaints are gathered and thrown together at the end, so one run names each gallery that
      // has any.
      const complaints: string[] = [];
      let gallery = '';
      await hearComplaints(phone.page, (text) => complaints.push(`${gallery}: ${text}`));
      await phone.open();
      await phone.tapButton('Continue');
      await phone.page.getByRole('button', { name: 'DEV', exact: true }).click();
      await phone.tapText(/^DevDebug page/);
      await phone.tapText(`Language to ${language}`);

      await openTool(phone, 'Navigation');
      // The names come from the menu itself, so a gallery added later is visited without a change
      // here.
      const galleries = await phone.page.getByText(/^DesignSystem/).allTextContents();
      // Reading the texts gives an empty list when nothing matches, and the loop would then pass
      // without having looked at anything.
      if (galleries.length === 0) throw new Error('There are no galleries.');
      // The loop sets the variable declared above instead of one of its own, because the listener
      // reads it to say which gallery a complaint came from.
      for (gallery of galleries) {
        await phone.tapText(new RegExp(`^${gallery}$`));
        await seePanelGone(phone);
        await phone.seeText(title);
        await phone.tapButton(/^(Back|返回)$/);
        // Choosing a gallery closed the panel, so it is opened again for the next one.
        await openTool(phone, 'Navigation');
      }
      if (complaints.length > 0) throw new Error(complaints.join('\n'));
    },
    { usesDebugTools },
  );
}

journey(
  'A tester signs in at a second app server and returns to the first',
  async (phone) => {
    const second = createSandbox({ application: { address: '' } });
    // Port 0 lets the system pick a free one, and `listen` answers with the port it got.
    const address = `127.0.0.1:${await second.listen(0)}`;
    try {
      await phone.signIn();
      await phone.seeText('Grace Tan');
      await openTool(phone, 'Network');
      await phone.fillLabel('Custom domain', `http://${address}`);
      await phone.tapButton('Apply custom domain');
      await phone.tapButton('Close');

      // It knows nothing of the login at the first.
      await phone.pullDownFor('Mobile Phone No.');
      await phone.enterLogin('82345678');
      await phone.seeText('Mei Lim');

      // It is still the one after a restart, and each server has test accounts of its own.
      await phone.open();
      // The heading names the second server's address, which shows where the application still
      // points after opening anew.
      await phone.seeText(`使用过的账号 · ${address}`);
      await phone.seeText('65 82345678');
      await openTool(phone, 'Network');
      await phone.tapButton('Clear → built-in env');
      await phone.tapButton('Close');
      // This account belongs to the first server and is offered again once the built-in
      // environment is back.
      await phone.tapText('65 81234567');
      await phone.tapButton('Login');
      await phone.seeText('Grace Tan');
    } finally {
      // Runs after a failed step as well, so the second server does not outlive the journey.
      await second.close();
    }
  },
  { usesDebugTools },
);

journey(
  'A tester sees another step of an application',
  async (phone) => {
    await beginWithoutCards(phone, 'Apply Manually');
    await phone.seeText('Personal Particulars');
    await openTool(phone, 'Apply Steps');
    await phone.tapText('ManualAddressInfo');
    await seePanelGone(phone);
    await phone.seeText('Address Information');

    await openTool(phone, 'Apply Steps');
    // The tool is opened a second time to see that it marks the step jumped to, not the one where
    // the application began.
    const current = phone.page.getByRole('button', { name: 'ManualAddressInfo' });
    await current.getByText('current').waitFor();
  },
  { usesDebugTools },
);

journey(
  'A tester plays a payment and approves it',
  async (phone) => {
    await phone.signIn();
    await openTool(phone, 'Mock Data');
    await phone.tapText('3DS 支付验证（场景台）');
    // The scenario is a payment waiting for a customer without biometrics, which is why "Confirm"
    // leads to a code.
    await phone.tapText(/^待确认 · 未开通生物/);
    await phone.tapText(/^▶ 弹出 3DS 弹框/);
    await phone.seeText('SHOPEE SG');
    await phone.tapButton('Confirm');
    await phone.seeText('Please enter the OTP below:');
    const { mockOtpCode } = deploymentSettings;
    // The code comes from the deployment settings; `approveByCode` reads one from an SMS instead.
    await phone.tapDigits(mockOtpCode);
    await phone.seeText('交易已验证');

    await openTool(phone, 'Mock Data');
    await phone.tapText('3DS 支付验证（场景台）');
    await phone.tapText(/^▶ 看「交易验证」列表/);
    await phone.seeText('Handled on Another Device');
  },
  { usesDebugTools },
);

/** What the shell makes of a copied command: the arguments that it hands on. */
function readCommand(command: string): string[] {
  // A function named `curl` takes the command's place, so nothing is sent. It prints each argument
  // on a line of its own, after the shell has undone the quotes: `curl -X POST 'a b'` gives "-X",
  // "POST" and "a b". An argument must therefore hold no line break.
  const script = `curl() { printf '%s\\n' "$@"; }\n${command}`;
  return execFileSync('sh', ['-c', script], { encoding: 'utf8' }).trimEnd().split('\n');
}

journey(
  'A tester finds a failed request, and copies it for the shell',
  async (phone) => {
    const path = '/velk-service-user/receipt/qrcode/create/personal';
    // Without these permissions the page's clipboard could not be read below.
    await phone.page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
    // Ordered before the sign-in and for nine requests, so that a repeated one fails too.
    phone.orderFault({ path, status: 500, times: 9 });
    await phone.signIn();
    await phone.tapText('Receive');

    await openTool(phone, 'Capture');
    await phone.fillLabel('按 URL / 事件名搜索', 'qrcode/create');
    await phone.tapText('500');
    await phone.seeText('"token": "[REDACTED]"');
    // The token is hidden until the raw request is shown; the command is copied only after that,
    // with the original parameters.
    await phone.tapText('显示原始');
    await phone.tapText('复制 cURL');
    await phone.seeText('cURL 已复制（含原始参数）');

    const copied = await phone.page.evaluate(() => navigator.clipboard.readText());
    // The first argument is skipped, the next two are the method and the address, and the last of
    // the others is the body. That it parses as JSON shows that its quotes survived the shell.
    const [, method, address = '', ...rest] = readCommand(copied);
    const sent = JSON.parse(rest.at(-1) ?? '');
    if (method !== 'POST' || !address.endsWith(path) || sent.body.currency !== 'SGD') {
      throw new Error(`The copied command is ${copied}`);
    }
  },
  { usesDebugTools },
);
