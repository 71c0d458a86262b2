import { AppRegistry, View } from 'react-native';

/** What the platform itself needs to draw nothing. */
AppRegistry.registerComponent('blank', () => () => <View accessibilityLabel="blank" />);
AppRegistry.runApplication('blank', { rootTag: document.getElementById('root') });
