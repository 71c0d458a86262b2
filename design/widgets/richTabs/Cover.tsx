import { TapFrame } from 'app/components/kit/TapFrame';
import { useDesignInputs } from 'design/DesignContext';
import { getStyleV2 } from 'design/styles';
import { WidePicture } from 'design/WidePicture';
import type { CoverStyle } from './records';

/** The picture over the tabs. */
export function Cover({ cover }: { cover?: CoverStyle }) {
  const { gotoPage } = useDesignInputs();
  const { coverImage, link } = cover ?? {};
  if (!coverImage?.url) return null;
  return (
    <TapFrame
      style={getStyleV2(cover, ['padding', 'backgroundColor', 'borderRadius'])}
      onPress={link && (() => gotoPage(link))}
    >
      <WidePicture picture={coverImage} />
    </TapFrame>
  );
}
