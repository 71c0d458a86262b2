import { Button } from 'app/components/kit/Button';
import type { ImageSource } from 'app/components/kit/Image';
import { RefreshControl, type RefreshControlProps } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import type { SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import { isWeb } from 'app/core/edition';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { EmptyState } from './EmptyState';

export interface ListEmptyProps {
  /** Replaces `text`. */
  children?: ReactNode;
  text?: string;
  emptyImg?: ImageSource;
  emptyIconType?: SvgType;
  imageStyle?: StyleProp<ViewStyle>;
  /** Text of the button. If omitted, there is a gray link "随便逛逛" instead. */
  title?: string;
  /** By default the button opens the home page. */
  onPress?: () => unknown;
  hideButton?: boolean;
  /** Adds pull-to-refresh, except on the web. */
  onRefresh?: RefreshControlProps['onRefresh'];
  wrapStyle?: StyleProp<ViewStyle>;
}

/** Empty state for a whole list or screen, with a button that opens the home page. */
export function ListEmpty({
  children,
  text = '暂无数据',
  emptyImg,
  emptyIconType,
  imageStyle,
  title,
  onPress,
  hideButton = false,
  onRefresh,
  wrapStyle,
}: ListEmptyProps) {
  const navigation = useNavigation();
  const leave = onPress ?? (() => navigation.navigate('Home'));
  const content = (
    <EmptyState
      text={children ?? text}
      icon={emptyIconType}
      image={emptyImg}
      imageStyle={imageStyle}
      style={[styles.box, wrapStyle]}
    >
      {!hideButton && title !== undefined && (
        <Button type="ghost" size="middleSmall" onClick={leave}>
          {title}
        </Button>
      )}
      {!hideButton && title === undefined && (
        <TouchableOpacity style={styles.around} hitSlop={space.sm} onPress={leave}>
          <View>
            <Text style={font.aside}>随便逛逛</Text>
          </View>
        </TouchableOpacity>
      )}
    </EmptyState>
  );
  if (!onRefresh || isWeb) return content;
  return (
    <ScrollView
      refreshControl={<RefreshControl onRefresh={onRefresh} />}
      contentContainerStyle={styles.pulled}
    >
      {content}
    </ScrollView>
  );
}

const styles = createStyles({
  pulled: { flexGrow: 1 },
  box: { flex: 1, height: '100%', backgroundColor: colors.background },
  around: {
    minWidth: 96,
    height: 32,
    paddingHorizontal: space.lg,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    ...getBorderStyle('', colors.outline),
  },
});
