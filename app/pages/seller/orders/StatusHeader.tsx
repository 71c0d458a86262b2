import { Svg, type SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface StatusHeaderProps {
  icon?: SvgType;
  text?: string;
  /** Shown below the text. */
  children?: ReactNode;
}

/** The status of an order or refund request, with an icon. */
export const StatusHeader = ({ icon, text, children }: StatusHeaderProps) => (
  <View style={styles.head}>
    {icon && <Svg type={icon} width={32} height={32} />}
    <View style={styles.texts}>
      <Text style={styles.status}>{text}</Text>
      {children}
    </View>
  </View>
);

const styles = createStyles({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.md, minHeight: 44 },
  texts: { flex: 1 },
  status: { ...font.headline, color: colors.accent },
});
