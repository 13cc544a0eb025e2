/*
 * Describes the services of the premium card in one language, ready to be shown. `services` builds
 * the list anew for each call, because its web links depend on the origin that the request came
 * to. `describeServices` then picks the texts, turns the icon's name into an address and passes
 * the links through.
 */
import { PARTNER_PATH } from '../../server/partnerPage';
import { STATIC_PATH } from '../../server/publicFiles';
import { siteAddress } from '../../server/webSite';
import type { Language, Text } from '../../wire/Language';

/**
 * The optional fields are the ways to open a service, and each entry below fills in exactly one of
 * them.
 */
type Service = {
  title: Text;
  introduce: Text;
  icon: string;
  h5LinkBrowser?: string;
  h5Link?: string;
  androidLink?: string;
  telNo?: string;
};

/** One service for each way in which the application can open one. */
function services(origin: string): Service[] {
  // The lounge link resolves PARTNER_PATH against the site's address with `new URL`, while the
  // others append their path to that address as text.
  return [
    {
      title: { en: 'Airport lounges', zh: '机场贵宾厅' },
      introduce: {
        en: 'Rest before your flight in more than 1,000 lounges around the world.',
        zh: '全球1,000多家贵宾厅，出发前尽享舒适。',
      },
      icon: 'offers',
      h5Link: new URL(`${PARTNER_PATH}/masterCardSolvane?service=lounge`, siteAddress(origin)).href,
    },
    {
      title: { en: 'Dining privileges', zh: '餐饮礼遇' },
      introduce: {
        en: 'Tables and set menus kept for you at the restaurants of our partners.',
        zh: '合作餐厅为您预留座位与专属套餐。',
      },
      icon: 'deals',
      h5Link: `${siteAddress(origin)}/dining`,
    },
    {
      title: { en: 'Travel insurance', zh: '旅行保险' },
      introduce: {
        en: 'Read what your card covers while you travel, and how to make a claim.',
        zh: '了解旅途中的保障范围与理赔方式。',
      },
      icon: 'wallet',
      h5LinkBrowser: `${siteAddress(origin)}/insurance`,
    },
    {
      title: { en: 'Ask the concierge', zh: '联系礼宾' },
      introduce: {
        en: 'Write to the people who book, find and arrange things for you.',
        zh: '预订、查询与安排，一封邮件即可。',
      },
      icon: 'friends',
      androidLink: 'mailto:concierge@example.com',
    },
    {
      title: { en: 'Help at any hour', zh: '全天候热线' },
      introduce: {
        en: 'Call us day and night about your card, at home and abroad.',
        zh: '无论身在何处，用卡问题随时致电。',
      },
      icon: 'status',
      telNo: '+6560000000',
    },
  ];
}

/**
 * The rest pattern gathers whichever link field an entry has, so fields that aren't set stay out
 * of the answer, and a new kind of link needs no change here. An icon named deals becomes a path
 * that ends in /entries/deals.svg.
 */
export function describeServices(origin: string, language: Language) {
  return services(origin).map(({ title, introduce, icon, ...links }) => ({
    ...links,
    title: title[language],
    introduce: introduce[language],
    iconUrl: `${origin}${STATIC_PATH}/entries/${icon}.svg`,
  }));
}
