import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

interface ListFooterProps {
  /** Whether the last page has loaded. Until then nothing is shown. */
  noMore: boolean;
  children?: ReactNode;
  wrapStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * Text below the last row. By default "没有更多啦". Paged lists show an `EndOfList` by default, so use this only to replace
 * it, or for a list of your own.
 */
export const ListFooter = ({ noMore, children = '没有更多啦', wrapStyle, textStyle }: ListFooterProps) =>
  noMore ? (
    <View style={[styles.box, wrapStyle]}>
      <Text style={[font.note, textStyle]}>{children}</Text>
    </View>
  ) : null;

const styles = createStyles({
  box: {
    alignItems: 'center',
    paddingTop: space.md,
    paddingBottom: 50,
    backgroundColor: colors.background,
  },
});
