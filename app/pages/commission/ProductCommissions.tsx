import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { EmptyState } from 'app/components/list/EmptyState';
import { TabListView } from 'app/components/list/TabListView';
import { TipBar } from 'app/components/screen/TipBar';
import { AntdSearchBar } from 'app/components/search/AntdSearchBar';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Navigation } from 'app/core/navigation/navigation';
import type { CommissionProduct, CommissionQuery } from 'app/domain/commission';
import type { Paging } from 'app/domain/paging';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

interface ProductCommissionsProps {
  placeholder?: string;
  /** Explains how the commission is calculated. */
  note: string;
  pageSize?: number;
  fetchPage: (query: CommissionQuery) => Promise<Paging<CommissionProduct>>;
  /** Renders the price and the commission of a product. */
  children: (product: CommissionProduct) => ReactNode;
}

/** Searchable list of products with the commissions that sellers earn on them. */
export function ProductCommissions({
  placeholder,
  note,
  pageSize,
  fetchPage,
  children,
}: ProductCommissionsProps) {
  const [itemName, setItemName] = useState('');
  return (
    <View style={styles.screen}>
      <AntdSearchBar title="产品佣金" placeholder={placeholder} onSearch={setItemName} />
      <TabListView
        key={itemName}
        params={{ pageSize }}
        querys={{ itemName }}
        fetchData={fetchPage}
        renderHeader={() => <TipBar noClose text={note} />}
        renderRow={(product: CommissionProduct) => (
          <ProductRow product={product}>{children(product)}</ProductRow>
        )}
        renderTips={() => <EmptyState icon="kongyemianChanpinfanli" text="抱歉，未查询到该产品~" />}
      />
    </View>
  );
}

/** Opens the item with the data from the list, so that its image, name and price are visible while the rest loads. */
const openProduct = ({ navigate }: Navigation, product: CommissionProduct) =>
  navigate('Item', {
    itemId: product.itemId,
    callback: () => ({
      item: {
        item: { ...product, lowPrice: product.price, highPrice: product.price },
        itemDetail: { wapImages: [{ url: product.mainImage, isDefault: true }] },
      },
    }),
  });

function ProductRow({ product, children }: { product: CommissionProduct; children: ReactNode }) {
  const navigation = useNavigation();
  return (
    <TouchableOpacity style={styles.row} onPress={() => openProduct(navigation, product)}>
      <Image source={{ uri: product.mainImage }} style={styles.image} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={font.body}>
          {product.name}
        </Text>
        {children}
      </View>
    </TouchableOpacity>
  );
}

/** A labeled value of a product. Highlight what the seller earns. */
export const ProductValue = ({
  name,
  value,
  isHighlighted,
}: {
  name: string;
  value: string;
  isHighlighted?: boolean;
}) => (
  <View style={styles.figure}>
    <Text style={font.note}>{name}</Text>
    <Text style={isHighlighted ? styles.paid : font.small}>{value}</Text>
  </View>
);

const IMAGE_SIZE = 64;

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  row: {
    flexDirection: 'row',
    gap: space.md,
    marginTop: space.sm,
    marginHorizontal: space.md,
    padding: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  image: { width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: theme.radius_sm },
  texts: { flex: 1, gap: space.xs },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
  paid: { ...font.small, color: colors.red },
});
