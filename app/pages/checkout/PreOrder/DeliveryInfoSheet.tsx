import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { SheetFrame } from 'app/components/sheet/SheetFrame';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { settings } from 'app/core/settings';
import { View } from 'react-native';

const explanations = [
  {
    title: '送装一体',
    text: '选择送装一体服务后，由您所在区域的曜岑服务网点代您验货签收，并电话与您预约送货和安装时间，送货安装一次完成。',
  },
  {
    title: '普通配送',
    text: `由物流公司将商品直接配送到家。收到商品后，请您拨打曜岑服务热线${settings.serviceHotline}预约安装。`,
  },
];

export const DeliveryInfoSheet = () => (
  <SheetFrame title="物流配送说明" style={styles.sheet}>
    {explanations.map(({ title, text }) => (
      <View key={title} style={styles.explanation}>
        <View style={styles.heading}>
          <Iconfont type="ic-remind" size={16} color={colors.accent} />
          <Text style={font.heading}>{title}</Text>
        </View>
        <Text numberOfLines={10} style={styles.text}>
          {text}
        </Text>
      </View>
    ))}
  </SheetFrame>
);

const styles = createStyles({
  sheet: { height: 412 },
  explanation: { marginTop: space.xl, paddingHorizontal: space.lg, gap: space.sm },
  heading: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  text: { ...font.note, lineHeight: 20 },
});
