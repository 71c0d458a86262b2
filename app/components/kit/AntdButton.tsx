import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { covertHexToRgba } from '../style/covertHexToRgba';
import { createStyles } from '../style/createStyles';
import { colors, space, theme } from '../style/theme';
import { getScale } from '../style/windowSize';
import { ButtonLabel } from './ButtonLabel';
import { Svg, type SvgType } from './Svg';
import { TouchableOpacity } from './TouchableOpacity';
import { useBusyHandler } from './useBusyHandler';

interface AntdButtonProps {
  title?: string;
  /** Shown if there is no `title`. */
  children?: ReactNode;
  /**
   * If it returns a promise, further presses are ignored until that settles. After 300 ms the button shows a spinner.
   */
  onPress?: () => unknown;
  /** `link` shows the title in the button's color, without a background. By default the button is filled. */
  type?: 'default' | 'link';
  loading?: boolean;
  disabled?: boolean;
  disabledOpacity?: number;
  icon?: SvgType;
  iconColor?: string;
  iconSize?: number;
  color?: string;
  backgroundColor?: string;
  backgroundColorOpacity?: number;
  borderColor?: string;
  borderWidth?: number;
  borderRadius?: number;
  paddingHorizontal?: number;
  paddingVertical?: number;
  fontSize?: number;
  fontWeight?: TextStyle['fontWeight'];
  lineHeight?: number;
  titleStyle?: StyleProp<TextStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
}

const sizes = {
  default: { fontSize: 16, lineHeight: 22, paddingVertical: 12, borderWidth: 1 },
  link: { fontSize: 14, lineHeight: 18, paddingVertical: 4, borderWidth: 0 },
};
const TAP_HEIGHT = 44;

/** A button that scales with the width of the window. The forms of the wallet use it; elsewhere, use `Button`. */
export function AntdButton({ type = 'default', ...rest }: AntdButtonProps) {
  const isLink = type === 'link';
  const { backgroundColor = colors.accent, ...props } = { ...sizes[type], ...rest };
  const [run, isSlow] = useBusyHandler(props.onPress);
  const { disabled = false, disabledOpacity = 0.6, icon, iconColor, iconSize = 16 } = props;
  const loading = props.loading || isSlow;
  const isOff = loading || disabled;
  const scale = getScale();
  const height = (props.lineHeight + 2 * props.paddingVertical) * scale;
  const slop = Math.max(0, (TAP_HEIGHT - height) / 2);

  const box: ViewStyle = {
    height,
    paddingHorizontal: props.paddingHorizontal ?? space.sm,
    borderRadius: (props.borderRadius ?? theme.radius_sm) * scale,
    borderWidth: props.borderWidth * scale,
    borderColor: props.borderColor ?? backgroundColor,
    backgroundColor: isLink ? 'transparent' : covertHexToRgba(backgroundColor, props.backgroundColorOpacity),
  };
  const title: TextStyle = {
    color: isLink ? backgroundColor : (props.color ?? colors.white),
    fontSize: props.fontSize * scale,
    lineHeight: props.lineHeight * scale,
    fontWeight: props.fontWeight ?? '400',
    opacity: isOff ? disabledOpacity : 1,
  };
  return (
    <TouchableOpacity
      style={props.wrapperStyle}
      activeOpacity={0.6}
      disabled={isOff}
      hitSlop={{ top: slop, bottom: slop }}
      onPress={run}
      aria-busy={loading}
    >
      <View style={[styles.box, box]}>
        {icon && (
          <Svg
            type={icon}
            width={iconSize * scale}
            height={iconSize * scale}
            newfill={iconColor}
            autoDetectFill={Boolean(iconColor)}
          />
        )}
        <ButtonLabel
          isLoading={loading}
          spinnerColor={isLink ? backgroundColor : colors.white}
          style={[title, isLink && isOff && styles.linkOff, props.titleStyle]}
        >
          {props.title || props.children}
        </ButtonLabel>
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    overflow: 'hidden',
  },
  linkOff: { color: colors.inkFaint },
});
