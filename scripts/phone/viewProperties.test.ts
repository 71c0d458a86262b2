import { expoModules } from './expoDefinitions';
import { findCallErrors } from './nativeCode';
import { acceptsProperty, hasView } from './viewProperties';

// These cases also make sure that the native sources can still be parsed. Otherwise every value would be accepted.
test.each([
  ['RCTText', 'numberOfLines', 2, true],
  ['RCTText', 'numberOfLines', '2', false],
  ['RCTText', 'numberOfLines', Number.NaN, false],
  ['RCTView', 'accessibilityLabel', 5, false],
  ['RCTView', 'borderWidth', 1, true],
  ['RCTView', 'borderWidth', '', false],
  ['RCTView', 'opacity', '0.8', false],
  ['RCTView', 'borderTopLeftRadius', '50%', true],
  ['RCTView', 'borderTopLeftRadius', '8', false],
  ['RCTText', 'borderTopLeftRadius', '50%', false],
  ['RCTView', 'pointerEvents', 'box-none', true],
  ['RCTView', 'pointerEvents', 'all', false],
  ['RCTView', 'marginTop', 'auto', true],
  ['RCTView', 'marginTop', '12px', false],
  ['RNSVGPath', 'd', 5, false],
  ['RNSVGPath', 'd', 'M12.5-.5 7 8h-1e-3a1 1 0 01.5 2z m1,1L2 2', true],
  ['RNSVGPath', 'd', 'M12,NaNL24,8', false],
  ['RNSVGPath', 'd', 'M12,8L24', false],
  ['RNSVGPath', 'd', 'L24,8', false],
  ['ViewManagerAdapter_ExpoImage', 'blurRadius', 5, true],
  ['ViewManagerAdapter_ExpoImage', 'blurRadius', '5', false],
])('if %s gets %s={%p}, acceptsProperty returns %p', (view, name, value, isAccepted) => {
  expect(hasView(view)).toBe(true);
  expect(acceptsProperty(view, name, value)).toBe(isAccepted);
});

test.each([
  ['//a.cn/1.jpg?size=245x90,fixed', true],
  ['//a.cn/1.jpg?size=245x90.75,fixed', false],
  ['//a.cn/1.jpg?size=1080x6000', false],
])('if an image has the URL %s, acceptsProperty returns %p', (uri, isAccepted) => {
  expect(acceptsProperty('ViewManagerAdapter_ExpoImage', 'source', [{ uri }])).toBe(isAccepted);
});

test('findCallErrors reports wrong types and superfluous arguments', () => {
  const { params = [] } = expoModules.get('ExpoSecureStore')?.members.get('getValueWithKeyAsync') ?? {};
  expect(findCallErrors('read', params, ['key', {}])).toEqual([]);
  expect(findCallErrors('read', params, [5, {}, 1])).toEqual([
    "read: native code can't read the argument 5 as String",
    'read accepts 2 arguments, not 3',
  ]);
});
