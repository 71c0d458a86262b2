import { ListItem } from 'app/components/kit/ListItem';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { GiftPicker } from 'app/components/promotion/GiftPicker';
import { FreeGiftCard } from 'app/components/promotion/RelationCard';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { type Id, sameId } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { RichSku } from 'app/domain/checkout';
import { type GiftSku, genGiftSkus } from 'app/domain/gift';
import { useState } from 'react';
import { View } from 'react-native';

/** The free gift of an order line, or a row to select one. */
export function GiftRow({ line }: { line: RichSku }) {
  const [isOpen, setOpen] = useState(false);
  const [openCount, setOpenCount] = useState(0);
  const gift = useAppState(({ preorder }) => preorder.itemGiftMap[line.sku.id]);
  const open = () => {
    setOpenCount(openCount + 1);
    setOpen(true);
  };
  return (
    <>
      {gift ? (
        <View style={styles.gift}>
          <FreeGiftCard gift={gift} onPress={open} />
        </View>
      ) : (
        <ListItem arrow extra="请选择" onClick={open}>
          领取赠品
        </ListItem>
      )}
      {openCount > 0 && (
        // Remount on every opening, so that the gifts are fetched again.
        <LineGiftPicker
          key={openCount}
          visible={isOpen}
          line={line}
          gift={gift}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}

interface LineGiftPickerProps {
  visible: boolean;
  line: RichSku;
  gift?: GiftSku;
  onClose: () => void;
}

function LineGiftPicker({ visible, line, gift, onClose }: LineGiftPickerProps) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { sku, item, giftPromotionId } = line;
  const request = useActionRequest({
    type: 'preorder/getGifts',
    payload: { itemId: item.id, promotionId: giftPromotionId },
  });
  const items = request.data?.giftItemsWithSkuWithGiftInfo;

  /** Selects a gift. Selecting the current one again removes it. */
  const choose = (giftSkuId: Id) => {
    const selected = genGiftSkus(request.data ?? {}).find(({ skuId }) => sameId(skuId, giftSkuId));
    const isSame = sameId(gift?.skuId, giftSkuId);
    return dispatch({ type: 'preorder/refreshItemGift', skuId: sku.id, gift: isSame ? undefined : selected });
  };
  return (
    <GiftPicker
      visible={visible}
      items={items ?? []}
      notice={
        <AsyncContent {...request} data={items}>
          {() => null}
        </AsyncContent>
      }
      selectedSkuId={gift?.skuId ?? ''}
      toggleModal={onClose}
      onSelectGift={choose}
      onPress={(itemId) => navigation.navigate('Item', { itemId })}
    />
  );
}

const styles = createStyles({ gift: { paddingHorizontal: space.md, paddingTop: space.sm } });
