import { expoModules } from './expoDefinitions';
import { faultsOfCall } from './nativeCode';
import { hasView, takesProperty } from './viewProperties';

// Were the native sources written in another way, nothing would be read and nothing found wrong.
test.each([
  ['RCTText', 'numberOfLines', 2, true],
  ['RCTText', 'numberOfLines', '2', false],
  ['RCTText', 'numberOfLines', Number.NaN, false],
  ['RCTView', 'accessibilityLabel', 5, false],
  ['RNSVGPath', 'd', 5, false],
  ['ViewManagerAdapter_ExpoImage', 'blurRadius', 5, true],
  ['ViewManagerAdapter_ExpoImage', 'blurRadius', '5', false],
])('%s takes as %s the value %p: %s', (view, name, value, isTaken) => {
  expect(hasView(view)).toBe(true);
  expect(takesProperty(view, name, value)).toBe(isTaken);
});

test('what is wrong with a call is told', () => {
  const { params = [] } = expoModules.get('ExpoSecureStore')?.members.get('getValueWithKeyAsync') ?? {};
  expect(faultsOfCall('read', params, ['key', {}])).toEqual([]);
  expect(faultsOfCall('read', params, [5, {}, 1])).toEqual([
    'read takes no 5 as String',
    'read takes 2 values, not 3',
  ]);
});
