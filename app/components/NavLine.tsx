import { Iconfont } from 'app/components/kit/Iconfont';
import { Label } from 'app/components/kit/Label';
import { TouchableHighlight } from 'app/components/kit/TouchableHighlight';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface NavLineProps {
  children: ReactNode;
  onClick?: () => unknown;
  /** Stands at the right, before the arrow. */
  extra?: ReactNode;
  /** Leaves out the text at the right and the arrow. */
  hideIcon?: boolean;
  hideBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  navLineStyle?: StyleProp<ViewStyle>;
  navLineLeftStyle?: StyleProp<ViewStyle>;
  navLineRightStyle?: StyleProp<ViewStyle>;
}

/** A row that leads somewhere. */
export const NavLine = ({
  children,
  onClick,
  extra,
  hideIcon = false,
  hideBorder = false,
  style,
  navLineStyle,
  navLineLeftStyle,
  navLineRightStyle,
}: NavLineProps) => (
  <TouchableHighlight style={[styles.line, style]} underlayColor={theme.fill_tap} onPress={onClick}>
    <View style={[styles.row, hideBorder && styles.borderless, navLineStyle]}>
      <View style={[styles.left, navLineLeftStyle]}>
        <Label style={styles.text}>{children}</Label>
      </View>
      {!hideIcon && (
        <View style={[styles.right, navLineRightStyle]}>
          <Label style={styles.extra}>{extra}</Label>
          <Iconfont type="ic-skip-right" size={20} color={theme.color_text_placeholder} />
        </View>
      )}
    </View>
  </TouchableHighlight>
);

const styles = createStyles({
  line: { paddingLeft: 12, backgroundColor: theme.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 13,
    paddingRight: 8,
    borderBottomWidth: 1,
    borderColor: theme.color_border,
  },
  borderless: { borderBottomWidth: 0 },
  left: { flex: 0.64, flexDirection: 'row', alignItems: 'center' },
  right: { flex: 0.36, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  text: { color: theme.color_text_base },
  extra: { flexShrink: 1, fontSize: 14, color: theme.color_text_secondary },
});
