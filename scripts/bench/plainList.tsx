import { FlashList } from '@shopify/flash-list';
import { AppRegistry, StyleSheet, View } from 'react-native';

const rows = Array.from({ length: 1000 }, (_, index) => index);

const PlainList = () => (
  <View style={styles.page}>
    <FlashList
      data={rows}
      renderItem={({ item }) => <View accessibilityLabel={`row ${item}`} style={styles.row} />}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** As high as those of the app's lists. */
  row: { height: 300, borderBottomWidth: 1 },
});

/** What the library of the app's lists needs by itself. */
AppRegistry.registerComponent('list', () => PlainList);
AppRegistry.runApplication('list', { rootTag: document.getElementById('root') });
