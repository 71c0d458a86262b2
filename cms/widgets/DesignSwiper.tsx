import { Carousel } from 'app/components/kit/carousel/Carousel';
import { useImageProportion } from 'app/components/kit/useImageProportion';
import { useHeightPending } from 'app/components/loading/useHeightPending';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { getWindowWidth } from 'app/components/style/windowSize';
import { completeImageUrl } from 'app/core/imageUrl';
import { CmsImage } from 'cms/CmsImage';
import { type HotArea, HotAreas } from 'cms/HotAreas';
import { ImageLink } from 'cms/ImageLink';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles, transformStyleScale } from 'cms/styles';
import { View, type ViewStyle } from 'react-native';

interface Slide {
  src?: string;
  url?: DesignLink;
  coordinates?: HotArea[];
}

interface SwiperRecord extends DesignWidgetRecord<{ items?: Slide[]; interval?: number | string }> {
  dotActiveColor?: string;
}

const DESIGN_WIDTH = 375;
const INTERVAL_MS = 2000;

/** A carousel of images. Each one is a link or has linked areas. */
export default function DesignSwiper({ designContext }: WidgetProps<SwiperRecord>) {
  const { content, style, dotActiveColor = colors.accent } = designContext;
  const { items = [], interval } = content?.data ?? {};
  const margin = transformStyleScale(getStyles(style, ['margin']));
  const image = transformStyleScale(getStyles(style, ['img']));
  const width = getWindowWidth() - Number(margin.marginLeft ?? 0) - Number(margin.marginRight ?? 0);
  const hasNoHeight = image.height === undefined;
  const measured = hasNoHeight ? completeImageUrl(items[0]?.src ?? '') : '';
  const proportion = useImageProportion(measured);
  useHeightPending(measured !== '' && proportion === undefined);
  const slideStyle = hasNoHeight ? { ...image, height: width * (proportion ?? 1 / 2) } : image;

  return (
    <View style={margin}>
      <Carousel
        autoplay
        autoplayInterval={Number(interval) || INTERVAL_MS}
        infinite
        dotStyle={styles.dot}
        dotActiveStyle={{ width: 5, backgroundColor: dotActiveColor }}
        style={{ height: slideStyle.height }}
      >
        {items.map((slide, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: slides have no ID
          <SlideView key={index} slide={slide} width={width} image={slideStyle} />
        ))}
      </Carousel>
    </View>
  );
}

interface SlideViewProps {
  slide: Slide;
  width: number;
  image: ViewStyle;
}

function SlideView({ slide: { src, url, coordinates }, width, image }: SlideViewProps) {
  const slideImage = <CmsImage src={src} resizeMode="cover" style={{ width, height: image.height }} />;
  if (url) {
    return (
      <ImageLink style={[image, styles.slide]} link={url}>
        {slideImage}
      </ImageLink>
    );
  }
  return (
    <View style={[image, styles.slide]}>
      {slideImage}
      <HotAreas areas={coordinates} scale={width / DESIGN_WIDTH} />
    </View>
  );
}

const styles = createStyles({
  slide: { overflow: 'hidden' },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
});
