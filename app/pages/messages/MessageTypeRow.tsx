import { CountBadge } from 'app/components/kit/CountBadge';
import { Image } from 'app/components/kit/Image';
import { Svg, type SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import type { MessageType } from 'app/domain/message';
import { View } from 'react-native';

const mainIcons: Record<string, SvgType> = {
  交易提醒: 'jiaoyitixing',
  活动通知: 'huodongtongzhi',
  物流消息: 'wuliutixing',
  互动提醒: 'hudongtixing',
  系统通知: 'xitongtongzhi',
};
const secondaryIcons: Record<string, SvgType> = { 促销信息: 'cuxiaoxinxi' };

export function MessageTypeRow({ type, onPress }: { type: MessageType; onPress: () => unknown }) {
  const { typeName, level, imageUrl, noRead = 0, messageDto = {} } = type;
  const icon = (level === 1 ? mainIcons : secondaryIcons)[typeName];
  return (
    <TouchableOpacity onPress={onPress}>
      <View style={styles.row}>
        <View>
          {icon ? (
            <Svg type={icon} width={ICON_SIZE} height={ICON_SIZE} />
          ) : (
            <Image source={{ uri: imageUrl }} style={styles.icon} />
          )}
          <CountBadge count={noRead} style={styles.badge} />
        </View>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text style={styles.name}>{typeName}</Text>
            <Text style={font.note}>{formatDate(messageDto.sendTime, 'M.D h:m')}</Text>
          </View>
          {!!messageDto.name && <Text style={font.aside}>{messageDto.name}</Text>}
        </View>
      </View>
    </TouchableOpacity>
  );
}

const ICON_SIZE = 44;

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    minHeight: 72,
    paddingHorizontal: space.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  icon: { width: ICON_SIZE, height: ICON_SIZE, borderRadius: ICON_SIZE / 2 },
  badge: { left: ICON_SIZE - 14, top: -2 },
  texts: { flex: 1, gap: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { ...font.body, flex: 1 },
});
