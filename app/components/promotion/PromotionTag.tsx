import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

interface PromotionTagProps {
  children: ReactNode;
  tagStyle?: StyleProp<ViewStyle>;
  tagTextStyle?: StyleProp<TextStyle>;
}

/** The type of a promotion in brackets, such as [满减]. */
export const PromotionTag = ({ children, tagStyle, tagTextStyle }: PromotionTagProps) => (
  <View style={[styles.tag, tagStyle]}>
    <Text style={[styles.text, tagTextStyle]}>[{children}]</Text>
  </View>
);

const styles = createStyles({
  tag: { alignItems: 'center', justifyContent: 'center' },
  text: { ...font.small, color: colors.red },
});
