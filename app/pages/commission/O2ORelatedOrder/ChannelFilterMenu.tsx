import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useEffect, useRef } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { CHANNELS, type Channel } from './channels';

interface ChannelFilterMenuProps {
  selected: Channel;
  onSelect: (channel: Channel) => void;
  onClose: () => void;
}

const FADE_MS = 400;

/** The channels to choose from, over the list. */
export function ChannelFilterMenu({ selected, onSelect, onClose }: ChannelFilterMenuProps) {
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: FADE_MS, useNativeDriver }).start();
  }, [opacity]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
      <Pressable style={styles.mask} onPress={onClose} accessibilityLabel="关闭" />
      {CHANNELS.map((channel) => {
        const isSelected = channel.value === selected.value;
        return (
          <TouchableOpacity
            key={channel.value}
            style={styles.row}
            accessibilityState={{ selected: isSelected }}
            onPress={() => onSelect(channel)}
          >
            <Text style={isSelected ? font.link : font.body}>{channel.text}</Text>
            {isSelected && <Iconfont type="liebiao_xuanzhong" size={16} color={colors.accent} />}
          </TouchableOpacity>
        );
      })}
    </Animated.View>
  );
}

const styles = createStyles({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    paddingHorizontal: space.lg,
    backgroundColor: colors.white,
  },
});
