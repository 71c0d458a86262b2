import type { SvgType } from 'app/components/kit/Svg';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface PagedListEmptyProps {
  emptyText?: string;
  emptyIcon?: SvgType;
  /** Stands under the text, as a button does. */
  extraContent?: ReactNode;
}

/** The empty view of a `PagedList`, in the middle of its room. */
export const PagedListEmpty = ({ emptyText = '暂无数据', emptyIcon, extraContent }: PagedListEmptyProps) => (
  <View style={styles.box}>
    {emptyIcon && <Svg type={emptyIcon} width={148} height={148} />}
    <Text numberOfLines={0} style={styles.text}>
      {emptyText}
    </Text>
    {extraContent}
  </View>
);

const styles = createStyles({
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: space.xl },
  text: {
    marginTop: 6,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: theme.color_text_secondary,
  },
});
