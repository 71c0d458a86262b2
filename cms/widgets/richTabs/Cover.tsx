/*
 * Draws the cover picture in a box styled from the cover record, and passes the record's link to
 * the widget host when the box is pressed.
 */
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { useWidgetHost } from 'cms/DesignContext';
import { getStyleV2 } from 'cms/styles';
import { WidePicture } from 'cms/WidePicture';
import type { CoverStyle } from './records';

/** The picture over the tabs. */
export function Cover({ cover }: { cover?: CoverStyle }) {
  const { gotoPage } = useWidgetHost();
  const { coverImage, link } = cover ?? {};
  // Leave before the box is drawn, since its padding and background colour could show without a
  // picture.
  if (!coverImage?.url) return null;
  return (
    <OptionalTouchable
      style={getStyleV2(cover, ['padding', 'backgroundColor', 'borderRadius'])}
      onPress={link && (() => gotoPage(link))}
    >
      <WidePicture picture={coverImage} />
    </OptionalTouchable>
  );
}
