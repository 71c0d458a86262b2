/*
 * Builds the JSON of two reading pages: a magazine page and a lesson page for new sellers. Both
 * call createArticles with the given time, narrow the result by `menuId`, and pass widgets in
 * display order to createLayout, which derives each key from the position. The style constants are
 * shared by both pages and merged by spreading, so a change to one shows up in several widgets.
 * Everything depends on `now`, which also sets the end of the countdown, so a stored page keeps
 * the times of the call that built it.
 */
import { getBannerUrl, getItemIconUrl, getRoundIconUrl } from '../../../images/imageUrls';
import { DAY } from '../../seededRandom';
import { createArticles } from '../articles';
import { campaignLink, createLayout, createWidget, fullWidthImage, PAGE_MARGIN } from './widgets';

/**
 * Must match the "750x400" in the banner URLs, because the countdown widget gets the size
 * separately from the image.
 */
const PICTURE = { width: 750, height: 400 };
const text = { color: '#FFFFFF', fontSize: '18px', lineHeight: '28px' };
/**
 * There is no `left` here, because each countdown element adds its own: 24 + index * 42 gives 24,
 * 66, 108 and 150px. With a width of 34px, that leaves gaps of 8px, so the width and the step have
 * to change together.
 */
const box = {
  top: '150px',
  height: '28px',
  width: '34px',
  alignItems: 'center',
  backgroundColor: '#00000066',
};

/** A banner that counts down to the next member day. */
const countdown = (now: number) =>
  createWidget(
    'countdown',
    {
      endTime: now + 5 * DAY,
      images: {
        processing: {
          url: getBannerUrl('750x400', 'night', 'giftBox', 'champagne', '会员日倒计时', '先把心愿加进购物车'),
          ...PICTURE,
        },
        after: {
          url: getBannerUrl('750x400', 'festive', 'giftBox', 'red', '会员日进行中', '点我进会场'),
          ...PICTURE,
        },
      },
      links: { processing: { page: '/ItemCart' }, after: campaignLink('member-day') },
      elements: (['days', 'hours', 'minutes', 'seconds'] as const).map((key, index) => ({
        uid: key,
        key,
        pointer: { x: 'left', y: 'top' },
        style: { ...text, ...box, left: `${24 + index * 42}px` },
      })),
    },
    { style: { margin: { marginTop: 12 } } },
  );

/**
 * The link spells out its path and item ID instead of using itemLink(), so a new route or ID must
 * be changed here by hand.
 */
const TEXT = `<p>好家电要用得久，<b>用对方法</b>比买贵的更重要。</p>
<ul><li>保养提醒和选购知识，每周更新</li><li>想看某个产品的用法？<a href="/pages/goods?id=10102">打开商品页</a>就有视频</li></ul>`;

const paper = {
  title: { backgroundColor: '#FFFFFF', color: '#5b6b66', padding: 12 },
  margin: { marginTop: 12, marginLeft: PAGE_MARGIN, marginRight: PAGE_MARGIN, marginBottom: 0 },
};

/**
 * Spreading this is shallow: the article card passes a `margin` of its own, which replaces the
 * whole group, including `marginTop`.
 */
const articleLook = {
  typeFont: { color: '#00AAA6' },
  titleFont: { fontSize: 15 },
  margin: { marginTop: 12 },
};

/** The magazine page, with all articles for customers. */
export function articlesLayout(now: number) {
  const articles = createArticles(now).filter(({ menuId }) => menuId === 7 || menuId === 8);
  // At least one article has to pass the filter, because `first.id` is read without a check. With
  // articles A, B, C and D, the photo widget shows A, B and C, the card shows A, and the list
  // shows B and C. Setting `content` to undefined keeps the article bodies out of the page, as
  // JSON.stringify drops such fields.
  const [first, ...others] = articles;
  return createLayout(
    createWidget('photoArticleLinkage', {
      items: articles.slice(0, 3).map(({ id, name, createdAt }) => ({
        id,
        name,
        createdAt,
        mainImage: getBannerUrl('750x296', 'forest', 'crossDoor', 'white', '曜岑生活馆', name),
      })),
    }),
    createWidget('richText', { html: TEXT }, { style: paper }),
    countdown(now),
    createWidget(
      'title',
      { title: '本周必读', moreSwitch: true, url: { page: '/ArticleCenters' } },
      { style: { title: { fontSize: 18, fontWeight: '600' }, margin: { marginTop: 12 } } },
    ),
    createWidget(
      'articleCard',
      { content: { id: first.id }, display: ['type', 'name', 'date', 'read'], inlineStyle: true },
      { style: { ...articleLook, margin: { marginLeft: PAGE_MARGIN, marginRight: PAGE_MARGIN } } },
    ),
    createWidget(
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
      ...createWidget('ball', {
        image: getRoundIconUrl('warranty', 'green', 1),
        leftImage: getItemIconUrl('warranty', 'green'),
        rightImage: getItemIconUrl('warranty', 'green'),
        url: { userDefined: true, page: 'kefu' },
      }),
      visiblePercent: 70,
    },
  );
}

const LESSONS = `<p><b>第一课 认识你的微店</b></p><p>把喜欢的商品分享给亲友，他们下单后佣金会出现在“我的收入”。</p>
<p><b>第二课 会聊产品</b></p><p>先问家里几口人、厨房多大，再推荐容量和尺寸。</p>
<p><b>第三课 邀请曜推客</b></p><p>伙伴成交，您也有贡献佣金。</p>`;

/** Lessons for people who have just started to sell with the app. */
export function academyLayout(now: number) {
  // Unlike on the magazine page, the list has no limit, and an empty result just gives an empty
  // list.
  const knowledge = createArticles(now).filter(({ menuId }) => menuId === 7);
  return createLayout(
    fullWidthImage(
      getBannerUrl('750x400', 'forest', 'giftBox', 'champagne', '微店学院', '三课学会开微店'),
      200,
    ),
    createWidget('richText', { html: LESSONS }, { style: paper }),
    createWidget('title', { title: '选购知识' }, { style: { title: { fontSize: 18, fontWeight: '600' } } }),
    createWidget(
      'messageList',
      {
        types: [{ menuId: 7 }],
        list: knowledge.map((article) => ({ ...article, content: undefined, tag: '必读' })),
        inlineStyle: true,
        display: ['type', 'name', 'read'],
      },
      { style: articleLook },
    ),
  );
}
