import { openChat } from 'app/components/chat/openChat';
import { CartBadge } from 'app/components/item/CartBadge';
import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { CurrentPromotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { isLoaded } from 'app/models/item/entry';
import type { ReactNode } from 'react';
import { memo } from 'react';
import { View } from 'react-native';
import { BuyButtons, type CustomBuyButton } from '../../skuSelector/BuyButtons';
import { buyNow, exchange, type SkuSelection } from '../../skuSelector/buyActions';
import { useItem } from '../ItemContext';
import { useItemActions } from '../useItemActions';

const REMINDER_ONLY_TYPES: readonly number[] = [PromotionType.presale, PromotionType.pledge];

/** Whether users can only set a reminder, because the sale hasn't started yet. */
const isReminderOnly = (promotion: CurrentPromotion | null) =>
  promotion?.isStart === false && REMINDER_ONLY_TYPES.includes(promotion.promotion.type);

/** Bar at the bottom of the item screen with customer service, the cart and the buy buttons. */
export const ItemFooter = memo(() => {
  const navigation = useNavigation();
  const item = useItem((entry) => entry.item);
  const dispatch = useDispatch();
  const getIsFocused = useGetIsFocused();

  const chat = async () =>
    (await dispatch({ type: 'user/checkLogin' }))
      ? openChat({ item }, navigation, getIsFocused)
      : navigation.navigate('Login', { operation: 'goBack' });

  return (
    <View style={styles.footer}>
      <View style={styles.cells}>
        <Cell icon="zaixiankefu1" label="客服" color={colors.accent} onPress={chat} />
        <View style={styles.line} />
        <Cell icon="ic-cart" label="购物车" onPress={() => navigation.navigate('ItemCart')}>
          <CartBadge />
        </Cell>
      </View>
      <BuyArea />
    </View>
  );
});

function BuyArea() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const getIsFocused = useGetIsFocused();
  const { popSkuSelector, toggleNotice } = useItemActions();
  const regionId = useAppState(({ shop }) => shop.regionId);
  const item = useItem((entry) => entry.item.item);
  const hasStock = useItem((entry) => entry.hasStock) ?? false;
  const selectedSku = useItem((entry) => entry.selectedSku);
  const currentPromotion = useItem((entry) => entry.currentPromotion);
  const loading = !useItem(isLoaded);

  const buy = (selection: SkuSelection) =>
    isReminderOnly(selection.currentPromotion) ? toggleNotice('PanicBuying') : buyNow(navigation, selection);

  const cartButton: CustomBuyButton = { text: '加入购物车', onClick: () => popSkuSelector() };
  const buyButton: CustomBuyButton = {
    text: '立即购买',
    type: 'warning',
    isDefault: true,
    onClick: () => popSkuSelector(buy),
  };
  const remindButton: CustomBuyButton = {
    text: '提醒我',
    type: 'warning',
    isDefault: true,
    onClick: () => toggleNotice('PanicBuying'),
  };
  const getButtons = () => {
    if (!currentPromotion || currentPromotion.isStart) return [cartButton, buyButton];
    return isReminderOnly(currentPromotion) ? [remindButton] : [cartButton, remindButton];
  };

  return (
    <View style={styles.buy}>
      <BuyButtons
        state={{ item, hasStock, selectedSku, currentPromotion, regionId, loading }}
        buttons={getButtons()}
        onAction={(action) => {
          if (action === 'addCart') return popSkuSelector('cart', { btnText: '确定' });
          if (action === 'exchange')
            return popSkuSelector((selection) =>
              exchange(dispatch, navigation, selection.selectedSku, getIsFocused),
            );
          return toggleNotice(action === 'book' ? 'Order' : 'Arrival');
        }}
      />
    </View>
  );
}

interface CellProps {
  icon: IconfontType;
  label: string;
  color?: string;
  onPress: () => unknown;
  children?: ReactNode;
}

const Cell = ({ icon, label, color = colors.ink, onPress, children }: CellProps) => (
  <TouchableOpacity style={styles.cell} onPress={onPress}>
    <Iconfont type={icon} size={20} color={color} />
    <Text style={[styles.label, { color }]}>{label}</Text>
    {children}
  </TouchableOpacity>
);

const styles = createStyles({
  footer: {
    height: 50,
    flexDirection: 'row',
    backgroundColor: colors.white,
    ...getBorderStyle('top'),
  },
  cells: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  line: { width: 1, height: 30, backgroundColor: colors.line },
  cell: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center', gap: space.xs / 2 },
  label: { fontSize: 10, fontWeight: '400' },
  buy: { flex: 2 },
});
