import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

interface SearchBarProps {
  leftIcon?: IconfontType;
  rightIcon?: IconfontType;
  /** Short text of the left button. It is below the icon, if there is one. */
  leftSvgTxt?: string;
  rightSvgTxt?: string;
  leftExecutionFunction?: () => unknown;
  rightExecutionFunction?: () => unknown;
  /** Shown before the right button. */
  rightExtraComponent?: ReactNode;
  /** Shows an orange dot on the left button. */
  showbadge?: boolean;
  centerText?: string;
  /** Replaces the title. */
  centerComponent?: ReactNode;
  /** Hides both buttons, so that the center fills the whole bar. */
  centerFullScreen?: boolean;
  style?: StyleProp<ViewStyle>;
  barSideStyle?: StyleProp<ViewStyle>;
  centerTextStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
  rightTextStyle?: StyleProp<TextStyle>;
}

/** A header with a title or a search box, and a button on either side. */
export function SearchBar({
  leftIcon,
  rightIcon,
  leftSvgTxt,
  rightSvgTxt,
  leftExecutionFunction,
  rightExecutionFunction,
  rightExtraComponent,
  showbadge = false,
  centerText,
  centerComponent,
  centerFullScreen = false,
  style,
  barSideStyle,
  centerTextStyle,
  iconStyle,
  rightTextStyle,
}: SearchBarProps) {
  const buttonStyles = { iconStyle, textStyle: rightTextStyle };
  return (
    <FixedTextScale>
      <View style={[styles.bar, style]}>
        {!centerFullScreen && (
          <View style={[styles.side, barSideStyle]}>
            <BarButton
              {...buttonStyles}
              icon={leftIcon}
              text={leftSvgTxt}
              onPress={leftExecutionFunction}
              badge={showbadge}
            />
          </View>
        )}
        <View style={styles.center}>
          {centerComponent ??
            (centerText !== undefined && <Text style={[font.headline, centerTextStyle]}>{centerText}</Text>)}
        </View>
        {!centerFullScreen && (
          <View style={[styles.side, styles.right, barSideStyle]}>
            {rightExtraComponent}
            <BarButton
              {...buttonStyles}
              icon={rightIcon}
              text={rightSvgTxt}
              onPress={rightExecutionFunction}
            />
          </View>
        )}
      </View>
    </FixedTextScale>
  );
}

/** What screen readers read for buttons without text. */
const names: Partial<Record<IconfontType, string>> = {
  'ic-back': '返回',
  'ic-info': '消息',
  'ic-search': '搜索',
  'ic-more': '更多',
};

interface BarButtonProps {
  icon?: IconfontType;
  text?: string;
  onPress?: () => unknown;
  badge?: boolean;
  iconStyle: StyleProp<TextStyle>;
  textStyle: StyleProp<TextStyle>;
}

function BarButton({ icon, text, onPress, badge, iconStyle, textStyle }: BarButtonProps) {
  if (!icon && !text) return null;
  return (
    <TouchableOpacity hitSlop={10} onPress={onPress} accessibilityLabel={text ?? (icon && names[icon])}>
      <View style={[styles.button, icon === 'ic-back' && styles.back]}>
        {icon && <Iconfont type={icon} size={20} color={colors.ink} style={iconStyle} />}
        {text && <Text style={[styles.text, icon && styles.underIcon, textStyle]}>{text}</Text>}
        {badge && <View style={styles.badge} />}
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 45,
    paddingHorizontal: 8,
    backgroundColor: colors.white,
    ...getBorderStyle(),
  },
  side: { flexDirection: 'row', alignItems: 'center', width: 80, paddingHorizontal: space.xs },
  right: { justifyContent: 'flex-end' },
  center: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  button: { alignItems: 'center' },
  /** Compensates for the margin in the icon. */
  back: { marginLeft: -space.xs },
  text: { color: colors.ink },
  underIcon: { fontSize: 10 },
  badge: {
    position: 'absolute',
    top: -4,
    right: -6,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.orange,
  },
});
