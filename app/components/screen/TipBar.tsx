import { memo, useState } from 'react';
import { View } from 'react-native';
import { Iconfont, type IconfontType } from '../kit/Iconfont';
import { OptionalTouchable } from '../kit/OptionalTouchable';
import { Text } from '../kit/Text';
import { TouchableOpacity } from '../kit/TouchableOpacity';
import { createStyles } from '../style/createStyles';
import { font } from '../style/font';
import { colors, space } from '../style/theme';

interface TipBarProps {
  text: string;
  icon?: IconfontType;
  /** Hides the button that closes the bar. */
  noClose?: boolean;
  onPress?: () => unknown;
}

/** A notice as wide as the screen. */
export const TipBar = memo(function TipBar({ text, icon, noClose = false, onPress }: TipBarProps) {
  const [isClosed, setClosed] = useState(false);
  if (isClosed) return null;
  return (
    <OptionalTouchable style={styles.bar} accessibilityRole="link" onPress={onPress}>
      {icon && <Iconfont type={icon} size={16} color={colors.orange} />}
      <Text numberOfLines={10} style={styles.text}>
        {text}
      </Text>
      {!noClose && (
        <TouchableOpacity hitSlop={space.lg} onPress={() => setClosed(true)} accessibilityLabel="关闭提示">
          <View>
            <Iconfont type="ic-close" size={12} color={colors.orange} />
          </View>
        </TouchableOpacity>
      )}
    </OptionalTouchable>
  );
});

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingVertical: space.sm,
    paddingHorizontal: space.md,
    backgroundColor: colors.yellowPale,
  },
  text: { ...font.small, flex: 1, color: colors.orange },
});
