import { RNModal } from 'app/components/overlay/RNModal';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DropSize } from './drop';
import { PrizeRainDrop } from './PrizeRainDrop';

interface PrizeRainScreenProps {
  img?: string;
  sizes: readonly DropSize[];
  onPress: () => unknown;
  onClose: () => void;
  countInOneScreen?: number;
}

/** Images that fall down the screen until the user taps one. */
export function PrizeRainScreen({ onPress, onClose, countInOneScreen = 12, ...drops }: PrizeRainScreenProps) {
  const [isStopped, setStopped] = useState(false);
  const press = () => {
    setStopped(true);
    return onPress();
  };
  return (
    <RNModal visible onRequestClose={onClose}>
      <View style={styles.window}>
        {Array.from({ length: countInOneScreen }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: all images are alike
          <PrizeRainDrop key={index} {...drops} stop={isStopped} onPress={press} />
        ))}
      </View>
    </RNModal>
  );
}

const styles = createStyles({
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: colors.mask },
});
