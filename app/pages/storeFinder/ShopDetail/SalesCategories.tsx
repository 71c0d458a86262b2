import { Svg, type SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { getTileWidthPercent } from 'app/components/style/tiles';
import type { SpecialityStore } from 'app/domain/store';
import { getStoreCategories } from 'app/domain/store/storeTexts';
import { View } from 'react-native';

const salesCategories: { name: string; icon: SvgType; alias?: string }[] = [
  { name: '洗衣机', icon: 'icWasher' },
  { name: '冰箱', icon: 'icRefrigerator' },
  { name: '电视', icon: 'icTV' },
  { name: '激光电视', icon: 'icLaserTV' },
  { name: '手机', icon: 'icLogoMobile' },
  { name: '空调', icon: 'icAirConditioning' },
  { name: '冷柜', icon: 'icFridge' },
  { name: '厨卫', icon: 'chuwei' },
  { name: '空净', icon: 'icEnvironment', alias: '环境电器' },
];

/** The product categories that the store sells. */
export function SalesCategories({ store }: { store: SpecialityStore }) {
  const categories = getStoreCategories(store);
  const visibleCategories = salesCategories.filter(({ name, alias = name }) =>
    categories.some((category) => category.includes(name) || category.includes(alias)),
  );
  return (
    <View style={styles.block}>
      <Text style={font.heading}>销售类别</Text>
      <View style={styles.icons}>
        {visibleCategories.map(({ name, icon }) => (
          <View key={name} style={styles.category}>
            <Svg type={icon} width={32} height={32} />
            <Text style={font.small}>{name}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = createStyles({
  block: { gap: space.md, marginTop: space.sm, padding: space.md, backgroundColor: colors.white },
  icons: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.md },
  category: { width: getTileWidthPercent(5), alignItems: 'center', gap: space.xs },
});
