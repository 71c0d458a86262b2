import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { StyleSheet, View } from 'react-native';

/** Covers a card that is sold out, with a label in the middle of its image. */
export const SoldOutOverlay = ({ imageSize }: { imageSize: number }) => (
  <View style={styles.layer} pointerEvents="none">
    <View style={[styles.image, { width: imageSize, height: imageSize }]}>
      <View style={styles.disc}>
        <Text style={styles.text}>已售罄</Text>
      </View>
    </View>
  </View>
);

const styles = createStyles({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: `${colors.white}CC` },
  image: { alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: colors.inkSoft,
  },
  text: { fontWeight: '400', color: colors.white },
});
