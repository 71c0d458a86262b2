import { Image } from 'app/components/kit/Image';
import { createStyles } from 'app/components/style/createStyles';
import { getScale, getWindowWidth } from 'app/components/style/windowSize';
import { ImageLink } from 'cms/ImageLink';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';

type ImageRecord = DesignWidgetRecord<{ src?: string; height?: number; url?: DesignLink }>;

/** A linked image that fills the window's width, except for its margins. */
export default function DesignImage({ designContext: { content, style } }: WidgetProps<ImageRecord>) {
  const { src, height = 0, url } = content?.data ?? {};
  const box = getStyles(style, ['img', 'margin']);
  const width = getWindowWidth() - Number(box.marginLeft ?? 0) - Number(box.marginRight ?? 0);
  return (
    <ImageLink style={[box, styles.box]} link={url}>
      {src && (
        <Image.AutoHeight
          source={{ uri: src }}
          width={width}
          height={height * getScale()}
          resizeMode="cover"
          style={{ width }}
        />
      )}
    </ImageLink>
  );
}

const styles = createStyles({ box: { overflow: 'hidden', borderRadius: 0 } });
