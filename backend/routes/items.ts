/*
 * Serves what the app shows around an item: its data and SKUs for a region, descriptions, delivery
 * text, recommendations, services and exchange details. Galleries, detail pages and parameter
 * tables are composed on request from the listing and category in the catalog. Routes with an item
 * id in the path find their goods through `findRequestedGoods`. Viewing an item also writes to the
 * state, by recording the view for a signed-in person.
 */
import type { FastifyInstance } from 'fastify';
import { formatDate } from '../domain/beijingTime';
import {
  canDeliverTo,
  findGoods,
  findSku,
  type Goods,
  getServiceItemIds,
  getSkuChoices,
  OFFICIAL_SHOP_ID,
} from '../domain/catalog/catalog';
import { getRegionalItem, getRegionalSku } from '../domain/catalog/regionalStock';
import { TEST_ITEMS } from '../domain/catalog/testItems';
import { getExchangeCost } from '../domain/exchanges/createExchange';
import { getDeliveryRegion, type Region } from '../domain/regions';
import { DAY } from '../domain/seededRandom';
import { getDimensionsImageUrl, getFeatureImageUrl, getItemImageUrl } from '../images/imageUrls';
import { integer, optional, parseFields } from '../parseFields';
import { getCurrentUser, getRequestedShopId, requireUser } from '../session';

interface ById {
  Params: { id: string };
}

const GUARANTEES = ['30天保价', '七天无理由退货', '全场包邮', '电子发票', '全国联保'];

/**
 * Takes the pair as one argument, so that it can be passed straight to `map` over
 * `Object.entries`.
 */
const attribute = ([attrKey, attrVal]: [string, string]) => ({ attrKey, attrVal });

/**
 * Lists the same guarantees for every item; type 1 answers all of them with 是, other types with 否.
 */
const toGuaranteeGroup = ({ item }: Goods) => ({
  group: 'QUORVEL_SERVICE',
  groupName: '服务',
  otherAttributes: GUARANTEES.map((name) => attribute([name, item.type === 1 ? '是' : '否'])),
});

/**
 * Returns the studio, room and close views in this order, then the dimensions drawing if there is
 * one. `toItemDetail` picks images by these positions, so a new view must not shift them.
 */
const getGalleryImages = ({ listing, category }: Goods) => {
  const { drawing, finishes, model } = listing;
  const [width, depth, height] = category.dimensions;
  const views = (['studio', 'room', 'close'] as const).map((view) =>
    getItemImageUrl(drawing, finishes[0], view),
  );
  // Categories without a height get no drawing, which leaves three images.
  const dimensions = height ? [getDimensionsImageUrl(drawing, finishes[0], [width, depth, height])] : [];
  return [...views, ...dimensions].map((url, index) => ({
    name: model,
    url,
    isDefault: index === 0,
    customProps: { width: 800, height: 800 },
  }));
};

/**
 * Images are inline by default, which leaves a gap below each; `display:block` lets them join into
 * one long page.
 */
const renderImages = (urls: string[], alt: string) =>
  urls.map((url) => `<img src="${url}" alt="${alt}" style="display:block;width:100%">`).join('');

function toItemDetail(goods: Goods) {
  const { item, listing, category } = goods;
  // Cycles through the finishes: with two of them, the third feature uses the first finish again.
  // The list must not be empty.
  const pages = category.features.map(([title, line], index) =>
    getFeatureImageUrl(listing.drawing, listing.finishes[index % listing.finishes.length], title, line),
  );
  const images = getGalleryImages(goods);
  // `slice(3)` yields just the dimensions drawing, which only `wapDetail` appends. The advertorial
  // needs more than 3000 sales, so exactly 3000 gives an empty text, and its picture at index 1 is
  // the room view.
  return {
    itemId: item.id,
    wapImages: images,
    images,
    wapDetail: renderImages([...pages, ...images.slice(3).map(({ url }) => url)], item.name),
    detail: renderImages(pages, item.name),
    advertorial:
      item.saleQuantity > 3000 ? `<p>${listing.slogan}</p>${renderImages([images[1].url], item.name)}` : '',
    service: '<p>本商品由曜岑官方商城销售并提供售后，整机保修三年，压缩机、电机等主要部件保修十年。</p>',
  };
}

/** The parameters of an item. The app shows Chinese names for `weight`, `origin` and `birthday`. */
function toItemParameters({ item, listing, category }: Goods) {
  const [width, depth, height, weight] = category.dimensions;
  // Without a height, both the size and the weight are left out, as spreading a falsy value adds
  // nothing. Dimensions of 600, 650, 1800 and 80 give "600×650×1800 mm" and "80 kg".
  return [
    {
      group: 'SPU',
      groupName: '规格',
      otherAttributes: Object.entries({
        ...category.parameters,
        ...(height && { '产品尺寸（宽×深×高）': `${width}×${depth}×${height} mm`, weight: `${weight} kg` }),
      }).map(attribute),
    },
    {
      group: 'DEFAULT',
      groupName: '主体',
      otherAttributes: Object.entries({
        品牌: '曜岑',
        型号: listing.model,
        origin: '山东青岛',
        birthday: '2025年3月',
      }).map(attribute),
    },
    {
      group: 'USER_DEFINED',
      groupName: '其他',
      otherAttributes: Object.entries({ 商品编号: String(item.id), 适用人群: '家用' }).map(attribute),
    },
  ];
}

/**
 * Counts one day for the first region id below and three for any other. An order on 30 March with
 * three days reads 4月2日, since `Number` strips the leading zeros.
 */
function getDeliveryText(goods: Goods, region: Region[], now: number): string {
  if (!canDeliverTo(goods, region)) return '该地区暂不支持配送';
  const days = region[0].id === 370000 ? 1 : 3;
  const [, month, day] = formatDate(now + days * DAY).split('-');
  return `现在下单，预计${Number(month)}月${Number(day)}日送达，免运费`;
}

export function itemRoutes(app: FastifyInstance) {
  const findRequestedGoods = (request: { params: { id: string } }) =>
    findGoods(app.state.catalog, integer(request.params.id, 'id'));

  app.get<ById>('/api/quorvel/item/:id/for-view', (request) => {
    const { addressId } = parseFields(request.query, { addressId: optional(integer) });
    const goods = findRequestedGoods(request);
    const region = getDeliveryRegion(addressId);
    const person = getCurrentUser(request);
    const { id } = goods.item;
    // Puts the newest view first and adds an entry for each visit, even a repeated one.
    // `goods.item` has been read by now, so a request without matching goods records nothing.
    if (person) app.state.itemViews.unshift({ personId: person.id, itemId: id, at: app.state.now() });
    // The requested shop id must follow the spread, so that it overrides the item's own `shopId`.
    // The warning appears only for one test item, and only to a person with an `o2oShopId`.
    return {
      item: {
        ...getRegionalItem(app.state, goods, region),
        ...(getRequestedShopId(request) !== OFFICIAL_SHOP_ID && { shopId: getRequestedShopId(request) }),
      },
      skus: goods.skus.map((sku) => getRegionalSku(app.state, goods, sku, region)),
      groupedSkuAttrs: getSkuChoices(goods),
      imageInfos: getGalleryImages(goods).map(({ url }) => ({ url })),
      groupedOtherAttributes: [toGuaranteeGroup(goods)],
      ...(id === TEST_ITEMS.closedToMerchants &&
        person?.extra.o2oShopId && { warning: '商家账号暂不可购买' }),
    };
  });

  app.get<ById>('/api/quorvel/item/:id/detail-info', (request) => {
    const goods = findRequestedGoods(request);
    return { itemDetail: toItemDetail(goods), groupedOtherAttributes: toItemParameters(goods) };
  });

  app.get<ById>('/api/quorvel/item/:id/delivery-fee', (request) => {
    const { addressId } = parseFields(request.query, { addressId: optional(integer) });
    return {
      desc: getDeliveryText(findRequestedGoods(request), getDeliveryRegion(addressId), app.state.now()),
    };
  });

  app.get<ById>('/api/publicite/strategy/item/:id/2', (request) => {
    const { category } = findRequestedGoods(request);
    // Only this category has a banner; items of other categories get an empty object.
    if (category.id !== 101) return {};
    const image = getFeatureImageUrl('frenchDoor', 'champagne', '冰箱焕新周', '旧机免费上门拆，至高抵2000元');
    return {
      advertisement: { detail: `<a href="/search-list?fcid=10">${renderImages([image], '冰箱焕新周')}</a>` },
    };
  });

  app.get('/api/recommendations', (request) => {
    const { itemId, size } = parseFields(request.query, { itemId: integer, size: integer });
    const { category } = findGoods(app.state.catalog, itemId);
    // The spread creates a new array, so the sort below leaves the catalog's order alone.
    const others = [...app.state.catalog.values()].filter(
      ({ item }) => item.id !== itemId && item.type === 1 && item.status === 1,
    );
    // Measures closeness by category id: from 101, category 102 is 1 away and 201 is 100 away.
    // This works only as long as related categories have neighbouring ids. Ties keep the order of
    // the catalog.
    const near = (goods: Goods) => Math.abs(goods.category.id - category.id);
    return others
      .sort((a, b) => near(a) - near(b))
      .slice(0, size)
      .map(({ item }) => item);
  });

  // Each id gets the same video, with an absolute URL built from the request's protocol and host.
  app.get<ById>('/api/quorvel/video/:id', ({ protocol, host }) => ({
    playInfos: [{ definition: 'FD', playURL: `${protocol}://${host}/img/video.mp4` }],
  }));

  app.get<ById>('/api/quorvel/vas/strategies/sku/:id', (request) => {
    const { goods } = findSku(app.state.catalog, integer(request.params.id, 'id'));
    // Returns a list of lists, one for each service item, holding its SKUs. The name comes from
    // the second attribute, so each service SKU needs at least two.
    return getServiceItemIds(goods).map((service) =>
      findGoods(app.state.catalog, service).skus.map(({ id, attrs, price }) => ({
        id,
        name: attrs[1].attrVal,
        price,
      })),
    );
  });

  // Reports the stock stored with each SKU, without the regional lookup of the view route.
  app.get<ById>('/api/quorvel/exchange/integral/items/item/stock/:id', (request) =>
    findRequestedGoods(request).skus.map(({ id, stockQuantity }) => ({ skuId: id, stockQuantity })),
  );

  app.get<ById>('/api/quorvel/exchange/items/certificate/:id', (request) => {
    const person = requireUser(request);
    return { id: integer(request.params.id, 'id'), userId: person.id, status: 0 };
  });

  // Reduces the cost to yes or no, so the app learns whether there is one but not how much.
  app.post<ById>('/api/quorvel/exchange/orders/integral/check/:id', (request) =>
    Boolean(getExchangeCost(app.state, requireUser(request).id, integer(request.params.id, 'id'))),
  );
}
