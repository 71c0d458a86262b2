import { Carousel } from 'app/components/kit/carousel/Carousel';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from './Sample';

const banners = [colors.accent, colors.violet, colors.yellow, colors.red].map((color, page) => (
  <View key={color} style={{ height: 140, justifyContent: 'center', backgroundColor: color }}>
    <Text style={{ fontSize: 24, textAlign: 'center', color: colors.white }}>第{page + 1}张</Text>
  </View>
));

const headlines = ['以旧换新最高补贴两千元', '冰箱洗衣机成套购更优惠', '送货当天安装'];

export default function Carousels() {
  const [page, setPage] = useState(0);
  return (
    <>
      <Sample name="autoplay, infinite">
        <Carousel autoplay infinite>
          {banners}
        </Carousel>
      </Sample>
      <Sample name={`selectedIndex, narrower than the window; page ${page}`} style={styles.padded}>
        <Carousel selectedIndex={2} afterChange={setPage}>
          {banners}
        </Carousel>
      </Sample>
      <Sample name="one page">
        <Carousel autoplay infinite>
          {banners[0]}
        </Carousel>
      </Sample>
      <Sample name="vertical headlines" style={styles.padded}>
        <Carousel vertical autoplay infinite dots={false} dragging={false} style={styles.headlines}>
          {headlines.map((headline) => (
            <Text key={headline} style={styles.headline}>
              {headline}
            </Text>
          ))}
        </Carousel>
      </Sample>
    </>
  );
}

const styles = createStyles({
  padded: { padding: space.md },
  headlines: { height: 32 },
  headline: { lineHeight: 32 },
});
