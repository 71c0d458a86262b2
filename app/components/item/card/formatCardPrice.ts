import type { ItemCard } from 'app/domain/item';
import { getPrice } from 'app/domain/item/price';

/** A card with a price of its own is priced by that. */
export const formatCardPrice = ({
  price,
  lowPrice,
  highPrice,
}: Pick<ItemCard, 'price' | 'lowPrice' | 'highPrice'>) =>
  getPrice({ lowPrice, highPrice, selectedSku: price ? { price } : null });
