export { default as simpleStorage } from '@react-native-async-storage/async-storage';
