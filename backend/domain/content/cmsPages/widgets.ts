import type { DesignLink, DesignWidgetRecord, StyleGroups } from 'cms/records';
import { getBannerUrl, getCouponImageUrl } from '../../../images/imageUrls';
import { type Catalog, findGoods } from '../../catalog/catalog';

type Lengths = Record<string, string | number>;

/** Style groups as the page designer writes them: lengths as "12px". */
export const toStyleGroups = (groups: Record<string, Lengths>): StyleGroups =>
  Object.entries(groups).map(([key, values]) => ({
    key,
    items: Object.entries(values).map(([name, value]) => ({
      key: name,
      value: typeof value === 'number' ? `${value}px` : value,
    })),
  }));

interface Box extends Record<string, unknown> {
  style?: Record<string, Lengths>;
  /** Of the box around the widget. */
  box?: Lengths;
}

/** A widget that keeps its settings under `content.data`. */
export const createWidget = (component: string, data: object, { style = {}, box, ...more }: Box = {}) => ({
  component,
  type: 'component',
  content: { data },
  style: toStyleGroups(style),
  ...(box && { __styles: box }),
  ...more,
});

interface Grid {
  height: number;
  /** "x": rows; "y": columns. */
  structure: 'x' | 'y';
  proportion: string;
  children: { proportion: string; images: object[] }[];
  box: Lengths;
}

/** A widget of pictures in a grid, which keeps its settings at its top. */
export const createGrid = (
  component: 'layout' | 'multiCoupon',
  { height, structure, box, ...data }: Grid,
) => ({
  component,
  type: 'component',
  height,
  structure,
  data,
  __styles: box,
});

/** The distance between a page's edge and what stands on it. */
export const PAGE_MARGIN = 12;

/** Some widgets keep settings of their own at their top. */
type Widget = Omit<DesignWidgetRecord, 'key'> & Record<string, unknown>;

/** The page's layout as the designer stores it. A widget without a key of its own is named by its place. */
export const createLayout = (...widgets: (Widget & { key?: string })[]) =>
  JSON.stringify(widgets.map((record, index) => ({ key: `${record.component}-${index}`, ...record })));

export const itemLink = (itemId: number): DesignLink => ({ page: '/pages/goods', query: `id=${itemId}` });
export const categoryLink = (categoryId: number): DesignLink => ({
  page: '/pages/goods/filter',
  query: `fcid=${categoryId}`,
});
export const campaignLink = (pageSrc: string): DesignLink => ({
  page: `/special_activity_page/${pageSrc}`,
  query: '',
});

/** The heading of a part of the page. */
export const heading = (title: string, url: DesignLink = {}) =>
  createWidget(
    'text',
    { title, url },
    {
      style: {
        title: { fontSize: 18, fontWeight: '600', color: '#262626' },
        margin: { marginTop: 24, marginBottom: 4, marginLeft: PAGE_MARGIN, marginRight: PAGE_MARGIN },
      },
    },
  );

/** An item as an operator picks it for a card: prices in yuan. */
export function toCardItem(catalogue: Catalog, itemId: number, title?: string) {
  const { item, skus } = findGoods(catalogue, itemId);
  const [{ price }] = skus;
  return {
    id: item.id,
    src: item.mainImage,
    name: item.name.replace(/【.*】/, ''),
    title,
    desc: item.specification,
    type: item.type,
    price: price / 100,
    originPrice: 0,
    multiSku: price === item.lowPrice && price < item.highPrice,
  };
}

/** A picture for cards as wide as the page. */
function getWideImageUrl(catalogue: Catalog, itemId: number) {
  const { drawing, finishes, line } = findGoods(catalogue, itemId).listing;
  const [title, subtitle = ''] = line.split('，');
  return getBannerUrl('702x296', 'night', drawing, finishes[0], title, subtitle);
}

/** Cards in the arrangements of the goods card widget. */
export const itemCards = (
  catalogue: Catalog,
  type: 'full' | 'half' | 'third' | 'fulll' | 'fullr',
  ...itemIds: number[]
) =>
  createWidget(
    'goodsCard',
    {
      type,
      items: itemIds.map((itemId) => ({
        ...toCardItem(catalogue, itemId),
        ...(type === 'full' && { src: getWideImageUrl(catalogue, itemId) }),
      })),
      buyButton: type.startsWith('full'),
    },
    { style: { margin: { marginTop: 8, marginLeft: PAGE_MARGIN, marginRight: PAGE_MARGIN } } },
  );

/** Goods side by side, with what the buyers say in a few words. */
export const itemSlider = (
  catalogue: Catalog,
  url: DesignLink,
  ...picks: [itemId: number, title: string, tag?: string][]
) =>
  createWidget(
    'goodsSlider',
    {
      display: ['title', 'desc', 'price'],
      url,
      items: picks.map(([itemId, title, tagName]) => ({
        ...toCardItem(catalogue, itemId, title),
        ...(tagName && { isShowOnHome: true, tagName, tagBgColor: '00A6AA' }),
      })),
    },
    { style: { margin: { marginLeft: 0 } } },
  );

/** A coupon of a coupon grid. */
export const coupon = (yuan: number, over: number, scope: string, couponId: string) => ({
  name: `${scope} 满${over}减${yuan}`,
  src: getCouponImageUrl(yuan, `满${over}可用`, scope),
  couponId,
});

/** A picture across the page. */
export const fullWidthImage = (src: string, height: number, url: DesignLink = {}) =>
  createWidget('image', { src, height, url });
