import type { ItemCard } from 'app/domain/item';

/**
 * Returns params for the item screen, which shows the card's data until the item has loaded. It requests the image in
 * the size of the card, because that one is already cached.
 */
export const toItemParams = (card: ItemCard, imageSize: number) => ({
  itemId: card.id,
  callback: () => ({
    item: {
      item: card,
      itemDetail: {
        wapImages: [
          { name: null, url: card.mainImage, customProps: { width: imageSize, height: imageSize } },
        ],
      },
    },
  }),
});

export type ItemParams = ReturnType<typeof toItemParams>;
