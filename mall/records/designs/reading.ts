/*
 * Puts together the layout of the magazine page from widgets, in the order they are passed to
 * `layoutOf`. The articles come from `createArticles` for the given moment, and the countdown runs
 * from the same moment. The leading articles feed several widgets, so their order decides what is
 * shown where.
 */
import { bannerPicture, entryPicture, iconPicture } from '../../pictures/address';
import { createArticles } from '../articles';
import { DAY } from '../seeded';
import { campaignLink, EDGE, layoutOf, widget } from './widgets';

/**
 * The size is spread beside both countdown pictures and has to agree with the '750x400' they are
 * drawn in.
 */
const PICTURE = { width: 750, height: 400 };
const text = { color: '#FFFFFF', fontSize: '18px', lineHeight: '28px' };
/**
 * The box behind one number of the countdown. Its `left` is added for each place: 24, 66, 108 and
 * 150 px, a step of 42 that leaves 8 px between boxes 34 px wide.
 */
const box = {
  top: '150px',
  height: '28px',
  width: '34px',
  alignItems: 'center',
  backgroundColor: '#00000066',
};

/** A picture that counts down to the next member day. */
const countdown = (now: number) =>
  widget(
    'countdown',
    {
      endTime: now + 5 * DAY,
      images: {
        processing: {
          url: bannerPicture(
            '750x400',
            'night',
            'giftBox',
            'champagne',
            '会员日倒计时',
            '先把心愿加进购物车',
          ),
          ...PICTURE,
        },
        after: {
          url: bannerPicture('750x400', 'festive', 'giftBox', 'red', '会员日进行中', '点我进会场'),
          ...PICTURE,
        },
      },
      links: { processing: { page: '/ItemCart' }, after: campaignLink('member-day') },
      elements: (['days', 'hours', 'minutes', 'seconds'] as const).map((key, place) => ({
        uid: key,
        key,
        pointer: { x: 'left', y: 'top' },
        style: { ...text, ...box, left: `${24 + place * 42}px` },
      })),
    },
    { style: { margin: { marginTop: 12 } } },
  );

/**
 * Markup handed to the rich text widget as it stands; the link inside names an item by its id.
 */
const TEXT = `<p>好家电要用得久，<b>用对方法</b>比买贵的更重要。</p>
<ul><li>保养提醒和选购知识，每周更新</li><li>想看某个产品的用法？<a href="/pages/goods?id=10102">打开商品页</a>就有视频</li></ul>`;

/**
 * Shared by the article card and the message list. The card gives its own `margin`, which replaces
 * this one whole, so the top margin of 12 applies only to the list.
 */
const articleLook = {
  typeFont: { color: '#00AAA6' },
  titleFont: { fontSize: 15 },
  margin: { marginTop: 12 },
};

/** The mall's magazine: everything there is to read. */
export function readingLayout(now: number) {
  // The same two menus are named again in the `types` of the message list, so a change here has to
  // be made there too.
  const articles = createArticles(now).filter(({ menuId }) => menuId === 7 || menuId === 8);
  // The card below reads `first.id`, so at least one article of these menus must exist or the page
  // fails to build. The opening widget takes the first three, the card repeats the first, and the
  // message list repeats the second and third with their content blanked.
  const [first, ...others] = articles;
  return layoutOf(
    widget('photoArticleLinkage', {
      items: articles.slice(0, 3).map(({ id, name, createdAt }) => ({
        id,
        name,
        createdAt,
        mainImage: bannerPicture('750x296', 'forest', 'crossDoor', 'white', '曜岑生活馆', name),
      })),
    }),
    widget(
      'richText',
      { html: TEXT },
      {
        style: {
          title: { backgroundColor: '#FFFFFF', color: '#5b6b66', padding: 12 },
          margin: { marginTop: 12, marginLeft: EDGE, marginRight: EDGE, marginBottom: 0 },
        },
      },
    ),
    countdown(now),
    widget(
      'title',
      { title: '本周必读', moreSwitch: true, url: { page: '/ArticleCenters' } },
      { style: { title: { fontSize: 18, fontWeight: '600' }, margin: { marginTop: 12 } } },
    ),
    widget(
      'articleCard',
      { content: { id: first.id }, display: ['type', 'name', 'date', 'read'], inlineStyle: true },
      { style: { ...articleLook, margin: { marginLeft: EDGE, marginRight: EDGE } } },
    ),
    widget(
      'messageList',
      {
        types: [{ menuId: 7 }, { menuId: 8 }],
        list: others.slice(0, 2).map((article) => ({ ...article, content: undefined, tag: '官方' })),
        inlineStyle: true,
        display: ['type', 'name', 'read'],
      },
      { style: articleLook },
    ),
    {
      ...widget('ball', {
        image: entryPicture('warranty', 'green', 1),
        leftImage: iconPicture('warranty', 'green'),
        rightImage: iconPicture('warranty', 'green'),
        url: { userDefined: true, page: 'kefu' },
      }),
      visiblePercent: 70,
    },
  );
}
