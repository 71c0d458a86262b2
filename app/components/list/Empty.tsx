import type { ImageSource } from 'app/components/kit/Image';
import type { SvgType } from 'app/components/kit/Svg';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { createStyles } from 'app/components/style/createStyles';
import type { StyleProp, ViewStyle } from 'react-native';

interface EmptyProps {
  text?: string;
  /** Replaces the icon. */
  image?: ImageSource;
  /** Icon above the text. */
  emptyIconType?: SvgType;
  /** Shows a button that opens the home page. By default true. */
  button?: boolean;
  wrapStyle?: StyleProp<ViewStyle>;
}

/** Empty state for a sheet or a section of a screen. For a whole screen, use `ListEmpty`. */
export const Empty = ({ image, button = true, wrapStyle, ...props }: EmptyProps) => (
  <ListEmpty {...props} emptyImg={image} hideButton={!button} wrapStyle={[styles.box, wrapStyle]} />
);

const styles = createStyles({ box: { height: undefined, backgroundColor: 'transparent' } });
