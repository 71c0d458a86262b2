import type { ImageSource } from 'app/components/kit/Image';
import type { SvgType } from 'app/components/kit/Svg';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { createStyles } from 'app/components/style/createStyles';
import type { StyleProp, ViewStyle } from 'react-native';

interface EmptyProps {
  text?: string;
  image?: ImageSource;
  /** Stands in place of the picture. */
  emptyIconType?: SvgType;
  /** The way back to the home page. */
  button?: boolean;
  wrapStyle?: StyleProp<ViewStyle>;
}

/** A part of a screen that has nothing to show. */
export const Empty = ({ image, button = true, wrapStyle, ...props }: EmptyProps) => (
  <ListEmpty {...props} emptyImg={image} hideButton={!button} wrapStyle={[styles.box, wrapStyle]} />
);

const styles = createStyles({ box: { height: undefined, backgroundColor: 'transparent' } });
