import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { Equity } from 'app/domain/member/levels';
import { images } from 'app/images/index';
import { View } from 'react-native';

interface MemberBenefitsProps {
  equities: readonly Equity[];
  cellWidth: number;
}

/** The benefits of a member level. */
export const MemberBenefits = ({ equities, cellWidth }: MemberBenefitsProps) => (
  <View style={styles.grid}>
    {equities.map(({ text, image }) => (
      <View key={text} style={[styles.cell, { width: cellWidth + 2 * OVERLAP }]}>
        <Image source={images[image]} style={styles.image} />
        <Text allowFontScaling={false} style={font.small}>
          {text}
        </Text>
      </View>
    ))}
  </View>
);

/** Lets a long name extend into the free space of its neighbors. */
const OVERLAP = space.xs;

const styles = createStyles({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: space.lg },
  cell: { alignItems: 'center', gap: space.sm, marginHorizontal: -OVERLAP },
  image: { width: 44, height: 44 },
});
