import { convertStyle, getStyles, getStyleV2, transformScale } from './styles';

jest.mock('app/components/style/windowSize', () => ({
  getScale: () => 414 / 375,
  getWindowWidth: () => 414,
}));

test('getStyles reads the older format (groups of key/value items)', () => {
  const groups = [
    {
      key: 'title',
      items: [
        { key: 'fontSize', value: '12px' },
        { key: 'fontWeight', value: 'bold' },
        { key: 'color', value: '' },
      ],
    },
    {
      key: 'margin',
      items: [
        { key: 'marginTop', value: '0' },
        { key: 'fontSize', value: '14px' },
      ],
    },
  ];
  expect(getStyles(groups, ['title'])).toEqual({ fontSize: 12, fontWeight: 'bold' });
  expect(getStyles(groups, ['title', 'none', 'margin'])).toMatchObject({ fontSize: 14, marginTop: 0 });
  expect(getStyles(JSON.parse('{}'), ['title'])).toEqual({});
});

test('getStyleV2 reads the newer format, and scales its lengths to the window', () => {
  const scale = 414 / 375;
  expect(getStyleV2({ padding: [4, 8, 4, 8] }, ['padding'])).toEqual({
    paddingTop: 4 * scale,
    paddingRight: 8 * scale,
    paddingBottom: 4 * scale,
    paddingLeft: 8 * scale,
  });
  expect(getStyleV2({ margin: { marginTop: 2 } }, [['margin', 'padding']])).toEqual({
    paddingTop: 2 * scale,
  });
  expect(getStyleV2([{ width: 10 }, { height: 5 }], ['width', 'height'])).toEqual({
    width: 10 * scale,
    height: 5 * scale,
  });
  expect(getStyleV2({ font: { fontWeight: 'lighter' } }, ['font'])).toEqual({ fontWeight: 'normal' });
});

test.each([
  ['12px', 13.248],
  [12, 13.248],
  ['50%', '50%'],
  ['#fff', '#fff'],
  ['12em', '12em'],
])('in a window 414 wide, transformScale(%p) returns %p', (value, scaled) => {
  expect(transformScale(value)).toEqual(typeof scaled === 'number' ? expect.closeTo(scaled, 5) : scaled);
});

test('converts numeric strings to numbers, and removes empty values and those that crash Android', () => {
  const given = {
    marginTop: '12px',
    borderRadius: '50%',
    borderTopLeftRadius: '5%',
    fontSize: 0,
    opacity: '.8',
    width: '100%',
    borderWidth: '',
    zIndex: 'auto',
    color: '',
  };
  const style = { marginTop: 12, borderRadius: 999, opacity: 0.8, width: '100%' };
  expect(convertStyle({ ...given, fontWeight: '500' })).toEqual({ ...style, fontWeight: '500' });
  const items = Object.entries(given).map(([key, value]) => ({ key, value: `${value}` }));
  expect(getStyles([{ key: 'img', items }], ['img'])).toEqual(style);
  expect(getStyleV2({ margin: ['', '0'], font: { fontWeight: 500 } }, ['margin', 'font'])).toEqual({
    marginRight: 0,
    fontWeight: '500',
  });
});
