import type { Text } from '../../wire/Language';
import type { Customer } from '../../world/Customer';
import type { World } from '../../world/World';
import { notify } from '../messages/records';
import { issueCard } from './issueCard';
import { learnFromApplication } from './learnFromApplication';
import { type ApplicationState, type CardApplication, productOf } from './records';

/** What the issuer can say to an application. */
export type Decision = 'approve' | 'check' | 'reject';

export const isDecision = (text: unknown): text is Decision =>
  typeof text === 'string' && Object.hasOwn(states, text);

export const waitsForIssuer = ({ state }: CardApplication) => state === 0 || state === 1;

const states: Record<Decision, ApplicationState> = { approve: 2, check: 3, reject: 4 };

const news: Record<Decision, { title: Text; text: Text; screen: string }> = {
  approve: {
    title: { en: 'Your application is approved', zh: '您的申请已通过' },
    text: {
      en: 'Welcome to Velk! Please activate {cards} before your first payment.',
      zh: '欢迎使用Velk！首次付款前，请先激活{cards}。',
    },
    screen: 'Credit',
  },
  check: {
    title: { en: 'Please verify your identity', zh: '请验证您的身份' },
    text: {
      en: 'We need one more check to decide on your application for {cards}.',
      zh: '我们需要再进行一项验证，才能完成您的{cards}申请审核。',
    },
    screen: 'ApplicationStatus',
  },
  reject: {
    title: { en: 'Your application was not successful', zh: '您的申请未通过' },
    text: {
      en: 'We are sorry that we cannot offer you {cards} at the moment.',
      zh: '很抱歉，我们暂时无法向您提供{cards}。',
    },
    screen: 'ApplicationStatus',
  },
};

/** Decides on an application, and tells the customer. An approved one brings its cards. */
export function decide(
  world: World,
  customer: Customer,
  application: CardApplication,
  decision: Decision,
): void {
  if (!waitsForIssuer(application)) return;
  application.state = states[decision];
  if (decision === 'check') {
    application.supplements = [{ type: 1, caseNumber: `ID-${application.number}` }];
  }
  if (decision === 'approve') {
    learnFromApplication(customer, application);
    for (const chosen of application.cards) issueCard(world, customer, chosen, application);
  }
  const { title, text, screen } = news[decision];
  const names = application.cards.map((chosen) => productOf(chosen).name);
  notify(world, customer, {
    title,
    text: {
      en: text.en.replace('{cards}', `the ${names.map(({ en }) => en).join(' and the ')}`),
      zh: text.zh.replace('{cards}', names.map(({ zh }) => zh).join('、')),
    },
    screen,
  });
}
