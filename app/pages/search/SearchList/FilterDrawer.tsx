import { Button } from 'app/components/kit/Button';
import { ScrollView } from 'app/components/kit/ScrollView';
import { RNModal } from 'app/components/overlay/RNModal';
import { createStyles } from 'app/components/style/createStyles';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import type { SearchQuery, SearchResult } from 'app/domain/search';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DeliveryRegion } from './DeliveryRegion';
import { FilterGroup } from './FilterGroup';
import { noFilters } from './query';

interface FilterDrawerProps {
  visible: boolean;
  query: SearchQuery;
  attributes: SearchResult['attributes'];
  /** Called with the changed filters, or with undefined if the user changed nothing. */
  onClose: (changes?: SearchQuery) => void;
}

/** Drawer with the search filters. They are applied when it closes, not after every tap. */
export function FilterDrawer({ visible, query, attributes, onClose }: FilterDrawerProps) {
  const insets = useSafeAreaInsets();
  const translateX = useDrawerAnimation(visible);
  const [changes, setChanges] = useState<SearchQuery>();
  const [isExpanded, setExpanded] = useState(false);
  const selected = { ...query, ...changes };

  const close = (all = changes) => {
    setChanges(undefined);
    onClose(all);
  };
  return (
    <RNModal visible={visible} animationType="fade" onRequestClose={() => close()}>
      <Pressable style={styles.mask} onPress={() => close()} accessibilityLabel="关闭" />
      <Animated.View
        style={[
          styles.drawer,
          { top: insets.top, paddingBottom: insets.bottom, transform: [{ translateX }] },
        ]}
      >
        <ScrollView contentContainerStyle={styles.groups}>
          <FilterGroup
            title="配送至"
            right={<DeliveryRegion />}
            options={[{ name: '仅查看有货', key: '1' }]}
            selected={selected.stock_f}
            onChange={(stock_f) => setChanges({ ...changes, stock_f })}
          />
          {attributes.map(({ group, nameAndCounts = [] }) => (
            <FilterGroup
              key={group}
              title={group}
              options={nameAndCounts.map(({ name, key }) => ({ name, key: key || `${group}:${name}` }))}
              selected={selected.attrs}
              onChange={(attrs) => setChanges({ ...changes, attrs })}
              isExpanded={isExpanded}
              onToggle={() => setExpanded(!isExpanded)}
            />
          ))}
        </ScrollView>
        <View style={styles.buttons}>
          <Button style={styles.button} onClick={() => close(noFilters)}>
            重置
          </Button>
          <Button type="primary" style={styles.button} onClick={() => close()}>
            确定
          </Button>
        </View>
      </Animated.View>
    </RNModal>
  );
}

const SLIDE_MS = 200;

/** Returns the `translateX` that slides the drawer in from the right edge and out again. */
function useDrawerAnimation(isOpen: boolean) {
  const { width } = useWindowDimensions();
  const progress = useRef(new Animated.Value(1)).current;
  useEffect(() => {
    const slide = Animated.timing(progress, {
      toValue: isOpen ? 0 : 1,
      duration: SLIDE_MS,
      easing: Easing.linear,
      useNativeDriver,
    });
    slide.start();
    return () => slide.stop();
  }, [progress, isOpen]);
  return progress.interpolate({ inputRange: [0, 1], outputRange: [0, width] });
}

const styles = createStyles({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: colors.maskPale },
  drawer: { position: 'absolute', left: 40, right: 0, bottom: 0, backgroundColor: colors.white },
  groups: { padding: space.lg },
  buttons: { flexDirection: 'row', gap: space.md, padding: space.md, ...getBorderStyle('top') },
  button: { flex: 1 },
});
