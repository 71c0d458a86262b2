import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { AttributeGroup } from 'app/domain/item';
import { View } from 'react-native';

/** Table with the technical data of the item. */
export function Parameters({ groups }: { groups: AttributeGroup[] }) {
  const shown = groups.filter(({ group }) => group !== 'QUORVEL_SERVICE');
  if (shown.length === 0) return <Text style={styles.empty}>此商品暂无参数信息</Text>;
  return (
    <View style={styles.block}>
      <Text numberOfLines={0} style={font.note}>
        温馨提示：因厂家技术不断更新，商城在售产品的包装、产地、性能参数和配件等信息不定期变更，商品详情仅供参考，请您以实物为准。
      </Text>
      {shown.map(({ group, groupName, otherAttributes }) => (
        <View key={group} style={styles.table}>
          <Text style={styles.title}>{groupName}</Text>
          {otherAttributes.map(({ attrKey, attrVal }) => (
            <View key={attrKey} style={styles.row}>
              <Text numberOfLines={0} style={styles.name}>
                {attrKey}:
              </Text>
              <Text numberOfLines={0} style={styles.value}>
                {attrVal}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const cell = { paddingVertical: space.sm, paddingHorizontal: space.md, fontSize: 12 } as const;

const styles = createStyles({
  empty: { paddingVertical: space.xxl, textAlign: 'center', color: colors.inkSoft },
  block: { gap: space.md, padding: space.md, backgroundColor: colors.white },
  table: { borderWidth: 1, borderColor: colors.line },
  title: { ...font.heading, height: 40, lineHeight: 40, paddingHorizontal: space.md },
  row: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: colors.line },
  name: { ...cell, flex: 4, textAlign: 'right', color: colors.inkSoft },
  value: {
    ...cell,
    flex: 5,
    fontWeight: '400',
    borderLeftWidth: 1,
    borderLeftColor: colors.line,
  },
});
