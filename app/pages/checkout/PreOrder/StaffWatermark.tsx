import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';
import { StyleSheet, View } from 'react-native';

const TEXT_PAIRS = 10;

/** Watermark on staff purchases that identifies the buyer, so that a leaked screenshot can be traced. */
export function StaffWatermark() {
  const { email, username, mobile } = useAppState(({ user }) => user.userInfo);
  const identity = email || username || mobile;
  const texts = Array.from({ length: TEXT_PAIRS }, () => ['员工内购，禁止传播', identity]).flat();
  return (
    <View pointerEvents="none" style={styles.layer}>
      {texts.map((text, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the texts never change their order
        <Text key={position} style={styles.text}>
          {text}
        </Text>
      ))}
      <Text style={styles.last}>{identity}</Text>
    </View>
  );
}

const watermark = { ...font.note, transform: 'rotate(45deg)', color: colors.inkOff, opacity: 0.4 } as const;

const styles = createStyles({
  layer: { ...StyleSheet.absoluteFill, flexWrap: 'wrap', overflow: 'hidden' },
  text: { ...watermark, width: '50%', marginVertical: 100, textAlign: 'center' },
  last: { ...watermark, position: 'absolute', right: 96, bottom: 20 },
});
