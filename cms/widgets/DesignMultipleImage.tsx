import { Image } from 'app/components/kit/Image';
import { createStyles } from 'app/components/style/createStyles';
import { getWindowWidth } from 'app/components/style/windowSize';
import { CmsImage } from 'cms/CmsImage';
import { ImageLink } from 'cms/ImageLink';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { View } from 'react-native';

interface LinkedImage {
  proportion?: number;
  src?: string;
  url?: DesignLink;
}

type MultipleImageRecord = DesignWidgetRecord<{
  items?: LinkedImage[];
  /** Stacks the images (default). If false, they are side by side. */
  changeSwitch?: boolean;
  /** The sum of all `proportion` values. By default it is calculated. */
  proportionBase?: number;
}>;

const MIN_HEIGHT = 200;
const toInteger = (length: unknown) => Number.parseInt(String(length ?? 0), 10) || 0;

/** Linked images, stacked or side by side. */
export default function DesignMultipleImage({ designContext }: WidgetProps<MultipleImageRecord>) {
  const { content, style } = designContext;
  const { items = [], changeSwitch = true, proportionBase } = content?.data ?? {};
  const padding = getStyles(style, ['padding']);
  const { height, borderRadius } = getStyles(style, ['img']);
  const width = getWindowWidth() - toInteger(padding.paddingLeft) - toInteger(padding.paddingRight);
  const stripHeight = toInteger(height) - toInteger(padding.paddingTop) - toInteger(padding.paddingBottom);
  const base = proportionBase || items.reduce((sum, { proportion = 1 }) => sum + proportion, 0);
  const corners = { borderRadius: toInteger(borderRadius) };

  return (
    <View style={[padding, styles.box, !changeSwitch && styles.strip]}>
      {items.map(({ proportion = 1, src, url }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: images have no ID
        <ImageLink key={index} link={url}>
          {changeSwitch ? (
            <Image.AutoHeight
              source={{ uri: src }}
              width={width}
              resizeMode="cover"
              style={[corners, { width, minHeight: MIN_HEIGHT }]}
            />
          ) : (
            <CmsImage
              src={src}
              style={[corners, { width: (width * proportion) / base, height: stripHeight }]}
            />
          )}
        </ImageLink>
      ))}
    </View>
  );
}

const styles = createStyles({
  box: { borderRadius: 0 },
  strip: { flexDirection: 'row' },
});
