import type { DesignLink, DesignWidgetRecord, StyleGroups } from 'cms/records';
import { getBannerUrl, getCouponImageUrl } from '../../../images/imageUrls';
import { type Catalog, findGoods } from '../../catalog/catalog';

type Lengths = Record<string, string | number>;

/** Converts styles to the format of the page designer, with numbers as strings such as "12px". */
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
  /** Styles of the box around the widget. */
  box?: Lengths;
}

/** Creates a widget whose settings are in `content.data`, as for most widgets. */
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
  /** "x": children are rows; "y": children are columns. */
  structure: 'x' | 'y';
  proportion: string;
  children: { proportion: string; images: object[] }[];
  box: Lengths;
}

/** Creates a widget that shows images in a grid. Its settings are in the widget itself, not in `content.data`. */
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

/** The distance between the edge of the page and its content. */
export const PAGE_MARGIN = 12;

/** Allows additional fields, because some widgets have their settings at the top level. */
type Widget = Omit<DesignWidgetRecord, 'key'> & Record<string, unknown>;

/** Converts widgets to the JSON that the CMS stores for a page. By default the key of a widget contains its index. */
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

/** The heading of a section. */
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

/** An item for card widgets, in the format of the page designer. Prices are in yuan. */
export function toGoodsCardItem(catalog: Catalog, itemId: number, title?: string) {
  const { item, skus } = findGoods(catalog, itemId);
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

/** An image for cards that are as wide as the page. */
function getWideImageUrl(catalog: Catalog, itemId: number) {
  const { drawing, finishes, slogan } = findGoods(catalog, itemId).listing;
  const [title, subtitle = ''] = slogan.split('，');
  return getBannerUrl('702x296', 'night', drawing, finishes[0], title, subtitle);
}

/** Item cards in one of the layouts of the `goodsCard` widget. */
export const itemCards = (
  catalog: Catalog,
  type: 'full' | 'half' | 'third' | 'fulll' | 'fullr',
  ...itemIds: number[]
) =>
  createWidget(
    'goodsCard',
    {
      type,
      items: itemIds.map((itemId) => ({
        ...toGoodsCardItem(catalog, itemId),
        ...(type === 'full' && { src: getWideImageUrl(catalog, itemId) }),
      })),
      buyButton: type.startsWith('full'),
    },
    { style: { margin: { marginTop: 8, marginLeft: PAGE_MARGIN, marginRight: PAGE_MARGIN } } },
  );

/** Items in a horizontal slider, each with a title of its own and an optional tag. */
export const itemSlider = (
  catalog: Catalog,
  url: DesignLink,
  ...picks: [itemId: number, title: string, tag?: string][]
) =>
  createWidget(
    'goodsSlider',
    {
      display: ['title', 'desc', 'price'],
      url,
      items: picks.map(([itemId, title, tagName]) => ({
        ...toGoodsCardItem(catalog, itemId, title),
        ...(tagName && { isShowOnHome: true, tagName, tagBgColor: '00A6AA' }),
      })),
    },
    { style: { margin: { marginLeft: 0 } } },
  );

/** A coupon for the `multiCoupon` grid. */
export const coupon = (yuan: number, over: number, scope: string, couponId: string) => ({
  name: `${scope} 满${over}减${yuan}`,
  src: getCouponImageUrl(yuan, `满${over}可用`, scope),
  couponId,
});

/** An image that is as wide as the page. */
export const fullWidthImage = (src: string, height: number, url: DesignLink = {}) =>
  createWidget('image', { src, height, url });
