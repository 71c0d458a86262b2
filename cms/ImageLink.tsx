import { TouchableOpacity, type TouchableOpacityProps } from 'app/components/kit/TouchableOpacity';
import type { DesignLink } from './records';
import { useWidgetHost } from './WidgetHostContext';

interface ImageLinkProps extends Pick<TouchableOpacityProps, 'style' | 'children'> {
  link?: DesignLink;
}

/**
 * A link without text, usually around an image. Screen readers read out a general label, because operators can't set
 * one.
 */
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
