import type { ItemCard } from 'app/records/item';
import { getPrice } from 'app/records/item/price';

/** A card with a price of its own is priced by that. */
export const formatCardPrice = ({
  price,
  lowPrice,
  highPrice,
}: Pick<ItemCard, 'price' | 'lowPrice' | 'highPrice'>) =>
  getPrice({ lowPrice, highPrice, selectedSku: price ? { price } : null });
