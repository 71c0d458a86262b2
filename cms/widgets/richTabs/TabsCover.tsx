/*
 * Draws the image above the tabs with its configured box style, and opens the link through the
 * widget host. Without a link `onPress` stays undefined.
 */
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { FullWidthImage } from 'cms/FullWidthImage';
import { getStyleV2 } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';
import type { CoverStyle } from './records';

/** The image above the tabs, optionally with a link. */
export function TabsCover({ cover }: { cover?: CoverStyle }) {
  const { gotoPage } = useWidgetHost();
  const { coverImage, link } = cover ?? {};
  // Checked before the touchable is drawn, so that a cover without an image leaves no padded box
  // or empty button above the tabs.
  if (!coverImage?.url) return null;
  return (
    <OptionalTouchable
      style={getStyleV2(cover, ['padding', 'backgroundColor', 'borderRadius'])}
      accessibilityLabel="活动"
      onPress={link && (() => gotoPage(link))}
    >
      <FullWidthImage image={coverImage} />
    </OptionalTouchable>
  );
}
