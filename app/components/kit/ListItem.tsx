import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Iconfont } from './Iconfont';
import { Label } from './Label';
import { TapFrame } from './TapFrame';

export interface ListItemProps {
  /** What the row is about, at its left; a text or an element. */
  children: ReactNode;
  /** At its right. */
  extra?: ReactNode;
  /** Tells that the row leads somewhere. */
  arrow?: boolean;
  onClick?: () => unknown;
  disableBottomBorder?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A row of a settings-like list. */
export const ListItem = ({
  children,
  extra,
  arrow = false,
  onClick,
  disableBottomBorder = false,
  style,
}: ListItemProps) => (
  <TapFrame style={[styles.touchable, style]} onPress={onClick}>
    <View style={[styles.main, !disableBottomBorder && styles.mainBorder]}>
      <Label style={styles.label}>{children}</Label>
      <View style={styles.right}>
        <Label style={styles.extra}>{extra}</Label>
        {arrow && <Iconfont type="gengduo-" size={16} color={theme.color_icon_base} style={styles.more} />}
      </View>
    </View>
  </TapFrame>
);

const styles = createStyles({
  touchable: { minHeight: 44, backgroundColor: theme.white },
  main: {
    minHeight: 44,
    marginHorizontal: space.md,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: space.md,
  },
  mainBorder: { borderBottomWidth: 1, borderBottomColor: theme.border_color_base },
  label: { fontSize: 14 },
  right: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  extra: { flexShrink: 1, fontSize: 14, color: theme.color_text_secondary },
  more: { marginLeft: space.sm },
});
