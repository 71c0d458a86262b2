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
  /** The height of rows in the app's lists. */
  row: { height: 300, borderBottomWidth: 1 },
});

/** Renders a list without our code, to measure how fast the list library itself scrolls. */
AppRegistry.registerComponent('list', () => PlainList);
AppRegistry.runApplication('list', { rootTag: document.getElementById('root') });
