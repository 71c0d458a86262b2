import { render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { Text, type TextProps } from './Text';
import { TextScaleProvider } from './textScale';

/** Renders a text on a phone with this system font size. */
function renderText(fontScale: number, props: TextProps, width = 360) {
  const window = { width, height: 720, scale: 2, fontScale };
  Dimensions.set({ window, screen: window });
  render(
    <TextScaleProvider>
      <Text {...props} />
    </TextScaleProvider>,
  );
}

test.each<[string, number, TextProps, { fontSize: number; lineHeight: number }]>([
  ['a single line grows with it', 1.15, {}, { fontSize: 16.1, lineHeight: 21.735 }],
  ['a single line shrinks with it', 0.85, {}, { fontSize: 11.9, lineHeight: 20 }],
  ['a single line grows by at most 30 percent', 2, {}, { fontSize: 18.2, lineHeight: 24.57 }],
  ['several lines keep their size', 1.3, { numberOfLines: 3 }, { fontSize: 14, lineHeight: 20 }],
  ['text without a line limit keeps its size', 1.3, { numberOfLines: 0 }, { fontSize: 14, lineHeight: 20 }],
  [
    'large amounts keep their size',
    1.3,
    { style: { fontSize: 26, lineHeight: 35 } },
    { fontSize: 26, lineHeight: 35 },
  ],
])('if the system font size changes, %s', (_, fontScale, props, expected) => {
  renderText(fontScale, { ...props, children: '冰箱' });
  const { fontSize, lineHeight } = screen.getByText('冰箱').props.style;
  expect(fontSize).toBeCloseTo(expected.fontSize);
  expect(lineHeight).toBeCloseTo(expected.lineHeight);
});

test('a nested text grows with the text around it', () => {
  renderText(1.15, { children: <Text style={{ fontSize: 16 }}>899</Text> });
  expect(screen.getByText('899').props.style.fontSize).toBeCloseTo(18.4);
});

test('text grows less in a narrow window', () => {
  renderText(1.3, { children: '冰箱' }, 320);
  expect(screen.getByText('冰箱').props.style.fontSize).toBeCloseTo(15.75);
});
