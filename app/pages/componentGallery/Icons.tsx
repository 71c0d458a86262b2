import { Iconfont, type IconfontType } from 'app/components/kit/Iconfont';
import { Image } from 'app/components/kit/Image';
import { iconGlyphs } from 'app/components/kit/iconGlyphs.generated';
import { type IconSize, iconSizes } from 'app/components/kit/iconSizes';
import { Svg, type SvgType } from 'app/components/kit/Svg';
import { svgIcons } from 'app/components/kit/svgIcons.generated';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { type ImageName, images } from 'app/images/index';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Sample } from './Sample';

const sizes = Object.keys(iconSizes) as IconSize[];

const Named = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.named}>
    {children}
    <Text style={styles.name}>{name}</Text>
  </View>
);

export default function Icons() {
  return (
    <>
      <Sample name="Iconfont and Svg by size" row>
        {sizes.map((size) => (
          <Named key={size} name={size}>
            <Iconfont type="ic-cart" size={size} />
            <Svg type="daifukuan" size={size} />
          </Named>
        ))}
      </Sample>
      <Sample name="Iconfont" row>
        {(Object.keys(iconGlyphs) as IconfontType[]).map((type) => (
          <Named key={type} name={type}>
            <Iconfont type={type} />
          </Named>
        ))}
      </Sample>
      <Sample name="Svg" row style={styles.ground}>
        {(Object.keys(svgIcons) as SvgType[]).map((type) => (
          <Named key={type} name={type}>
            <Svg type={type} size="lg" />
          </Named>
        ))}
      </Sample>
      <Sample name="images" row style={styles.ground}>
        {(Object.keys(images) as ImageName[]).map((name) => (
          <Named key={name} name={name}>
            <Image source={images[name]} isNoDefault style={styles.image} />
          </Named>
        ))}
      </Sample>
    </>
  );
}

const styles = createStyles({
  named: { width: 78, alignItems: 'center', gap: space.xs },
  name: { ...font.tag, color: colors.inkSoft },
  ground: { backgroundColor: colors.background },
  image: { width: 72, height: 72 },
});
