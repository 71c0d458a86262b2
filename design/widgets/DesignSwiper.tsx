import { Carousel } from 'app/components/kit/Carousel';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { getWindowWidth } from 'app/components/style/window';
import { useDesignInputs } from 'design/DesignContext';
import { DesignPicture } from 'design/DesignPicture';
import { type HotArea, HotAreas } from 'design/HotAreas';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'design/records';
import { getStyles, transformStyleScale } from 'design/styles';
import { useState } from 'react';
import { View } from 'react-native';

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

/** Pictures that take turns. Each is a link, or carries places that are. */
export default function DesignSwiper({ designContext }: WidgetProps<SwiperRecord>) {
  const { content, style, dotActiveColor = '#00a6aa' } = designContext;
  const { items = [], interval } = content?.data ?? {};
  const { gotoPage } = useDesignInputs();
  const margin = transformStyleScale(getStyles(style, ['margin']));
  const image = transformStyleScale(getStyles(style, ['img']));
  const [width, setWidth] = useState(
    () => getWindowWidth() - Number(margin.marginLeft ?? 0) - Number(margin.marginRight ?? 0),
  );
  const height = Number(image.height ?? 0);

  const renderSlide = ({ src, url, coordinates }: Slide) => {
    const picture = <DesignPicture src={src} resizeMode="cover" style={{ width, height }} />;
    if (url) {
      return (
        <TouchableOpacity style={[image, styles.slide]} onPress={() => gotoPage(url)}>
          {picture}
        </TouchableOpacity>
      );
    }
    return (
      <View style={[image, styles.slide]}>
        {picture}
        <HotAreas areas={coordinates} scale={width / DESIGN_WIDTH} />
      </View>
    );
  };
  return (
    <View style={margin}>
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}>
        <Carousel
          pages={items}
          renderPage={renderSlide}
          width={width}
          height={height}
          interval={Number(interval) || INTERVAL_MS}
          activeDotColor={dotActiveColor || theme.color_primary}
        />
      </View>
    </View>
  );
}

const styles = createStyles({ slide: { overflow: 'hidden' } });
