import type { ItemCard } from 'app/domain/item';

/**
 * What a card hands on to the item's screen, which shows it until the item itself arrives. The picture is named in the
 * size shown on the card: in that size it is on the device already.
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
