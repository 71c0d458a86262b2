import { render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { Text, type TextProps } from './Text';
import { TextScaleProvider } from './textScale';

/** Draws a text on a phone whose owner has set this font size. */
function draw(fontScale: number, props: TextProps, width = 360) {
  const window = { width, height: 720, scale: 2, fontScale };
  Dimensions.set({ window, screen: window });
  render(
    <TextScaleProvider>
      <Text {...props} />
    </TextScaleProvider>,
  );
}

test.each<[string, number, TextProps, { fontSize: number; lineHeight: number }]>([
  ['one line follows the phone', 1.15, {}, { fontSize: 16.1, lineHeight: 21.735 }],
  ['smaller too', 0.85, {}, { fontSize: 11.9, lineHeight: 20 }],
  ['the largest fonts find a limit, as does the line', 2, {}, { fontSize: 18.2, lineHeight: 24.57 }],
  ['several lines stay as they are', 1.3, { numberOfLines: 3 }, { fontSize: 14, lineHeight: 20 }],
  ['so do texts without a limit', 1.3, { numberOfLines: 0 }, { fontSize: 14, lineHeight: 20 }],
  ['and amounts', 1.3, { style: { fontSize: 26, lineHeight: 35 } }, { fontSize: 26, lineHeight: 35 }],
])('%s', (_, fontScale, props, expected) => {
  draw(fontScale, { ...props, children: '冰箱' });
  const { fontSize, lineHeight } = screen.getByText('冰箱').props.style;
  expect(fontSize).toBeCloseTo(expected.fontSize);
  expect(lineHeight).toBeCloseTo(expected.lineHeight);
});

test('a text inside a text grows with it', () => {
  draw(1.15, { children: <Text style={{ fontSize: 16 }}>899</Text> });
  expect(screen.getByText('899').props.style.fontSize).toBeCloseTo(18.4);
});

test('a narrow window holds less growth', () => {
  draw(1.3, { children: '冰箱' }, 320);
  expect(screen.getByText('冰箱').props.style.fontSize).toBeCloseTo(15.75);
});
