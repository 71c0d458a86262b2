import { Button } from 'app/components/kit/Button';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space, theme } from 'app/components/style/theme';
import { formatPriceShort } from 'app/core/format/money';
import { images } from 'app/images/index';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { useState } from 'react';
import { View } from 'react-native';
import { BundlePartCard } from './BundlePartCard';
import { type BundleRecord, getBundleTotals, readBundle } from './bundle';

interface FreemixContent {
  bgImage?: string;
  mainTitle?: string;
  subTitle?: string;
  /** IDs of the variants that the operators have selected for the bundle. */
  skuIds?: number[];
  content?: BundleRecord;
}

/** A bundle of items that are cheaper together. */
export default function DesignFreemix({ designContext }: WidgetProps<DesignWidgetRecord<FreemixContent>>) {
  const data = designContext.content?.data;
  return data?.content?.promotion ? <Bundle {...data} record={data.content} /> : null;
}

function Bundle({
  bgImage,
  mainTitle,
  subTitle,
  skuIds = [],
  record,
}: FreemixContent & { record: BundleRecord }) {
  const { gotoPage } = useWidgetHost();
  const { main, extras, visibleExtras, isFixed } = readBundle(record, skuIds);
  const [selectedIds, setSelectedIds] = useState<readonly number[]>(skuIds);
  const selectedExtras = extras.filter(({ id }) => selectedIds.includes(id));
  const { bundlePrice, separatePrice } = getBundleTotals(main, selectedExtras);
  const toggle = (id: number) =>
    setSelectedIds(selectedIds.includes(id) ? selectedIds.filter((one) => one !== id) : [...selectedIds, id]);
  const buy = () => {
    const { id: itemId } = record.mainItemWithSkus.item;
    const parts = selectedExtras.map(({ id }) => id).join(',');
    const query = `itemId=${itemId}&quantity=1&promotionId=${record.promotion?.id}&skuIds=${parts}`;
    return gotoPage({ page: '/pages/group-buy', query });
  };
  const columns = visibleExtras.length > 1 ? 3 : 2;
  return (
    <View style={styles.card}>
      <Image
        source={bgImage ? { uri: bgImage } : images['design/freemix-bg']}
        isNoDefault
        resizeMode="cover"
        style={styles.background}
      />
      <View style={styles.panel}>
        <View style={styles.parts}>
          <BundlePartCard part={main} columns={columns} isMain isSelected />
          {visibleExtras.map((part) => (
            <BundlePartCard
              key={part.id}
              part={part}
              columns={columns}
              isSelected={selectedExtras.includes(part)}
              onToggle={isFixed ? undefined : () => toggle(part.id)}
            />
          ))}
        </View>
        <View style={styles.footer}>
          <View style={styles.titles}>
            <Text style={font.heading}>{mainTitle}</Text>
            <Text style={font.note}>{subTitle}</Text>
          </View>
          <View style={styles.buy}>
            <View style={styles.prices}>
              <Text style={font.small}>套购价</Text>
              <Text style={font.price}>{`￥${formatPriceShort(bundlePrice)}`}</Text>
              <Text style={styles.separatePrice}>{`￥${formatPriceShort(separatePrice)}`}</Text>
            </View>
            <Button type="sale" size="small" onClick={buy}>
              立即购买
            </Button>
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = createStyles({
  card: { marginHorizontal: space.md, borderRadius: theme.radius_lg, overflow: 'hidden' },
  background: { position: 'absolute', top: 0, width: '100%', height: 188 },
  panel: {
    marginTop: 106,
    marginHorizontal: space.sm,
    marginBottom: space.sm,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  parts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  footer: { flexDirection: 'row', gap: space.sm, padding: space.md, ...getBorderStyle('top') },
  titles: { flex: 1, gap: space.xs, justifyContent: 'center' },
  buy: { alignItems: 'flex-end', gap: space.xs },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
  separatePrice: { ...font.note, textDecorationLine: 'line-through' },
});
