import { DoubleItem } from 'app/components/item/card/DoubleItem';
import { SingleItem } from 'app/components/item/card/SingleItem';
import { Toast } from 'app/components/overlay/Toast';
import { colors } from 'app/components/style/theme';
import { useRequest } from 'app/core/loading/useRequest';
import type { ItemCard } from 'app/domain/item';
import { getSearchResult } from 'app/services/search';
import { Sample } from './Sample';

const showItemId = ({ itemId }: { itemId: number }) => Toast.info(`${itemId}`);

const full = (card: ItemCard): ItemCard => ({
  ...card,
  name: '【618提前购 限时三天】曜岑 512升十字对开门冰箱 一级能效双变频 风冷无霜',
  lowPrice: 399900,
  highPrice: 1599900,
  price: undefined,
  saleQuantity: 12345,
  tag: { name: '官方补贴', bgColor: 'D9161C' },
  promotionTypes: [1, 2, 3, 22, 23, 25, 27, 29, 31, 32],
  promotionTags: [{ promotionType: 26, tagDesc: '限时秒杀 抢完即止' }],
});

/** An ordinary card, one with every optional part, and a sold-out one. */
export default function ItemCards() {
  const cards = useRequest(async () => (await getSearchResult({ pageSize: 8 })).entities.data, []).data;
  if (!cards) return null;
  const [first, second, third, last] = cards;
  const soldOut = { ...third, saleStatus: 0 };
  return (
    <>
      <Sample name="SingleItem">
        <SingleItem rowData={first} goItemDetail={showItemId} />
        <SingleItem rowData={full(second)} goItemDetail={showItemId} />
        <SingleItem rowData={soldOut} noSales goItemDetail={showItemId} />
      </Sample>
      <Sample name="DoubleItem" style={{ backgroundColor: colors.background }}>
        <DoubleItem rowData={[first, full(second)]} goItemDetail={showItemId} />
        <DoubleItem rowData={[soldOut, last]} noSales goItemDetail={showItemId} />
        <DoubleItem rowData={[last]} goItemDetail={showItemId} />
      </Sample>
    </>
  );
}
