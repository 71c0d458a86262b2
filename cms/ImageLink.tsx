import { TouchableOpacity, type TouchableOpacityProps } from 'app/components/kit/TouchableOpacity';
import type { DesignLink } from './records';
import { useWidgetHost } from './WidgetHostContext';

interface ImageLinkProps extends Pick<TouchableOpacityProps, 'style' | 'children'> {
  link?: DesignLink;
}

/** A link without text. Its name is for screen readers, because operators only upload an image. */
export function ImageLink({ link, ...props }: ImageLinkProps) {
  const { gotoPage } = useWidgetHost();
  return (
    <TouchableOpacity
      {...props}
      accessibilityRole="link"
      accessibilityLabel="活动"
      onPress={() => gotoPage(link)}
    />
  );
}
