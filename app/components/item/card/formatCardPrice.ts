import type { ItemCard } from 'app/domain/item';
import { getPrice } from 'app/domain/item/price';

/** Returns the price to show on a card: its own price, or the price range of the item as a fallback. */
export const formatCardPrice = ({
  price,
  lowPrice,
  highPrice,
}: Pick<ItemCard, 'price' | 'lowPrice' | 'highPrice'>) =>
  getPrice({ lowPrice, highPrice, selectedSku: price ? { price } : null });
