import type { ItemCard } from 'app/domain/item';
import { getPrice } from 'app/domain/item/price';

/** Returns the card's own price. If it has none, returns the price range of the item. */
export const formatCardPrice = ({
  price,
  lowPrice,
  highPrice,
}: Pick<ItemCard, 'price' | 'lowPrice' | 'highPrice'>) =>
  getPrice({ lowPrice, highPrice, selectedSku: price ? { price } : null });
