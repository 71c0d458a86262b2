/*
 * Builds the JSON of a page that joins promotions with hand-picked items. Only the first bundle of
 * the given list is shown; the others are ignored. The flash sale widget gets a single hour, the
 * first two characters of the formatted start of the next sale after `now`, so formatTime has to
 * return text that begins with a two-digit hour.
 */
import { getBannerUrl, getRoundIconUrl } from '../../../images/imageUrls';
import { formatTime } from '../../beijingTime';
import type { Catalog } from '../../catalog/catalog';
import { getNextSaleStart } from '../../promotions/campaignPlans';
import { type Combination, toCmsCombination } from '../../promotions/offers';
import { bestSellers } from './campaigns';
import { categoryLink, createLayout, createWidget, itemCards, toGoodsCardItem } from './widgets';

/**
 * A tab for the `richTabs` widget. The drawing is also the key of the tab, so two tabs of one
 * widget need different drawings. The normal and the active icon differ only in the last argument,
 * 0 or 4.
 */
const richTab = (catalog: Catalog, drawing: Parameters<typeof getRoundIconUrl>[0], ...itemIds: number[]) => ({
  key: drawing,
  images: {
    defaultImage: { url: getRoundIconUrl(drawing, 'white', 0), width: 96, height: 96 },
    activeImage: { url: getRoundIconUrl(drawing, 'white', 4), width: 96, height: 96 },
  },
  contentType: 'contentGoods',
  contentGoodsList: itemIds.map((itemId) => {
    // This widget has its own names for the fields of a card, so they are mapped one by one. The
    // price is already in yuan here: toGoodsCardItem turns 19900 into 199.
    const { id, src, name, desc, price } = toGoodsCardItem(catalog, itemId);
    return { id, goodsCover: src, goodsName: name, goodsPrice: price, goodsDesc: desc };
  }),
});

/** A page with bundles, upcoming flash sales and bestsellers. */
export const combinationsLayout = (catalog: Catalog, [combination]: Combination[], now: number) =>
  createLayout(
    createWidget(
      'freemix',
      {
        mainTitle: '厨房焕新套餐',
        subTitle: '三件起更划算',
        skuIds: [],
        content: toCmsCombination(catalog, combination),
      },
      { box: { marginTop: 12 } },
    ),
    createWidget('richTabs', {
      containerStyle: {
        margin: [12, 12, 0, 12],
        padding: [0, 0, 12, 0],
        backgroundColor: '#FFF1EC',
        borderRadius: [8, 8, 8, 8],
      },
      coverStyle: {
        coverImage: {
          url: getBannerUrl('702x240', 'dawn', 'blender', 'white', '小家电换新', '三档价位任你挑'),
          width: 702,
          height: 240,
        },
        link: categoryLink(171),
      },
      tabListStyle: { size: [56, 56], padding: [8, 0, 8, 0] },
      tabContentStyle: { padding: [0, 8, 0, 8] },
      goodsStyle: {
        borderRadius: [6, 6, 6, 6],
        goodsCoverSize: [100, 100],
        goodsPriceColor: '#D9161C',
        goodsDescColor: '#777777',
      },
      items: [
        richTab(catalog, 'kettle', 17101, 17102, 17103),
        richTab(catalog, 'airFryer', 17104, 16404, 16403),
      ],
    }),
    createWidget(
      'seckill',
      { times: [{ hour: formatTime(getNextSaleStart(now)).slice(0, 2) }] },
      { box: { marginTop: 12 } },
    ),
    bestSellers,
    itemCards(catalog, 'half', 17201, 17202),
  );
