import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, theme } from 'app/components/style/theme';
import type { Prize } from 'app/domain/lottery';
import { StyleSheet, View } from 'react-native';
import { RING_INDEX_BY_CELL } from './animateDraw';

interface PrizeBoardProps {
  prizes: readonly Prize[];
  /** Index of the highlighted prize, clockwise from the top left corner. */
  activeIndex: number;
  onDraw: () => unknown;
}

/** Eight prizes around the button that starts a draw. */
export const PrizeBoard = ({ prizes, activeIndex, onDraw }: PrizeBoardProps) => (
  <View style={styles.board}>
    <View style={styles.grid}>
      {RING_INDEX_BY_CELL.map((index) =>
        index === undefined ? (
          <TouchableOpacity
            key="draw"
            style={[styles.cell, styles.draw]}
            // No promise, so that the button doesn't fade: the highlight already shows that the draw is running.
            onPress={() => void onDraw()}
          >
            <Text numberOfLines={2} style={styles.drawText}>
              {'立即\n抽奖'}
            </Text>
          </TouchableOpacity>
        ) : (
          <View key={index} style={styles.cell}>
            {prizes[index]?.name ? (
              <Image source={{ uri: prizes[index].image }} style={styles.image} />
            ) : (
              <Text style={font.small}>谢谢惠顾</Text>
            )}
            {index === activeIndex && <View style={styles.highlight} />}
          </View>
        ),
      )}
    </View>
  </View>
);

const styles = createStyles({
  board: {
    margin: '5%',
    padding: '5%',
    borderRadius: 24,
    borderWidth: 6,
    borderColor: colors.yellow,
    backgroundColor: colors.red,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 6 },
  cell: {
    width: '32%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  draw: { backgroundColor: colors.yellow },
  drawText: { ...font.headline, textAlign: 'center', color: colors.red },
  image: { width: '92%', height: '92%' },
  highlight: { ...StyleSheet.absoluteFill, backgroundColor: `${colors.yellow}80` },
});
