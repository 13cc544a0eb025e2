/*
 * Carries the issuer's decision through to the application, the customer's cards and the
 * customer's messages. The decision first becomes an outcome, which differs from it only when a
 * rejected application names a spare card; the outcome then picks the state and the wording from
 * two tables. An approval also updates what is known of the customer and issues the cards. Outside
 * the states 0 and 1 nothing happens, so a repeated decision issues no second card and sends no
 * second message.
 */
import type { Text } from '../../wire/Language';
import type { Customer } from '../../world/Customer';
import type { World } from '../../world/World';
import { notify } from '../messages/records';
import { issueCard } from './issueCard';
import { learnFromApplication } from './learnFromApplication';
import {
  type ApplicationState,
  askForIdentity,
  type CardApplication,
  type ChosenCard,
  productOf,
} from './records';

/** What the issuer can say to an application. */
export type Decision = 'approve' | 'check' | 'reject';

/** Who isn't given the card that they want may get the one that they named as a spare. */
type Outcome = Decision | 'spare';

const states: Record<Outcome, ApplicationState> = { approve: 2, spare: 2, check: 3, reject: 4 };

/**
 * The table of states also has the key spare, which is an outcome and can't be asked for, so it is
 * excluded by name. Object.hasOwn keeps out inherited names such as toString.
 */
export const isDecision = (text: unknown): text is Decision =>
  typeof text === 'string' && text !== 'spare' && Object.hasOwn(states, text);

export const waitsForIssuer = ({ state }: CardApplication) => state === 0 || state === 1;

const news: Record<Outcome, { title: Text; text: Text; screen: string }> = {
  approve: {
    title: { en: 'Your application is approved', zh: '您的申请已批准' },
    text: {
      en: 'Welcome to Velk! Please activate {cards} before your first payment.',
      zh: '欢迎使用Velk！首次付款前，请先激活{cards}。',
    },
    screen: 'Credit',
  },
  spare: {
    title: { en: 'Your spare card is approved', zh: '您的备选卡片已批准' },
    text: {
      en: 'We cannot offer you {cards} at the moment, but {spare} is waiting for you to activate it.',
      zh: '我们暂时无法向您提供{cards}，但您的{spare}已获批准，请激活后使用。',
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
  // Both groups are taken before application.cards is overwritten, because the message needs them:
  // whoever gets the spare is also told which cards were refused.
  const wanted = application.cards.filter(({ isSpare }) => !isSpare);
  const spare = application.cards.filter(({ isSpare }) => isSpare);
  const outcome = decision === 'reject' && spare.length > 0 ? 'spare' : decision;
  application.state = states[outcome];
  if (outcome === 'check') askForIdentity(application);
  // Outcomes approve and spare share state 2, so this one test covers both.
  if (application.state === states.approve) {
    learnFromApplication(customer, application);
    // What was refused, or wasn't needed, is no part of what was approved.
    application.cards = outcome === 'spare' ? spare : wanted;
    for (const chosen of application.cards) issueCard(world, customer, chosen, application);
  }

  const { title, text, screen } = news[outcome];
  // A replace with a text fills the first match only, which is enough while each wording has a
  // placeholder at most once.
  const write = (language: 'en' | 'zh') =>
    text[language]
      .replace('{cards}', nameCards(wanted)[language])
      .replace('{spare}', nameCards(spare)[language]);
  notify(world, customer, { title, text: { en: write('en'), zh: write('zh') }, screen });
}

/**
 * Two cards become "the A and the B" in English and "A、B" in Chinese.
 */
function nameCards(cards: ChosenCard[]): Text {
  const names = cards.map((chosen) => productOf(chosen).name);
  return {
    en: names.map(({ en }) => `the ${en}`).join(' and '),
    zh: names.map(({ zh }) => zh).join('、'),
  };
}
