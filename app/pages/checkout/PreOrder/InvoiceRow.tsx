import { ListItem } from 'app/components/kit/ListItem';
import { isO2OShopId } from 'app/core/http/shopId';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { RichSkusByShop } from 'app/domain/checkout';
import { InvoiceType } from 'app/domain/invoice';

const BY_SHOP = 2;

const typeNames: Record<string, string> = {
  [InvoiceType.electronic]: '电子发票',
  [InvoiceType.vat]: '增值税发票',
};

/** The type of invoice for a shop's part of the order. Pressing it opens the invoice titles. */
export function InvoiceRow({ shop: { shop, sign, invoice } }: { shop: RichSkusByShop }) {
  const navigation = useNavigation();
  const isByShop = isO2OShopId(shop.id) && sign === BY_SHOP;
  const choose = () =>
    navigation.navigate('Invoice', { forSelect: 'PreOrder', invoiceId: invoice?.id, shopId: shop.id });
  return (
    <ListItem
      arrow
      onClick={choose}
      extra={isByShop ? '由商家开具发票' : (typeNames[String(invoice?.detail.type)] ?? '个人发票')}
    >
      开具发票
    </ListItem>
  );
}
