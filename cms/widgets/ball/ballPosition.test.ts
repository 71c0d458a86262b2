import { getEdge, isHidden, isTap, moveBall } from './ballPosition';

const bounds = { width: 375, height: 700, visiblePercent: 70 };
const rest = { left: 315, bottom: 80 };

test.each([
  ['in the page', { dx: -100, dy: 30 }, { left: 215, bottom: 50 }, undefined, false],
  ['past the left edge', { dx: -330, dy: 0 }, { left: -14.4, bottom: 80 }, 'left', true],
  ['past the right edge', { dx: 40, dy: 0 }, { left: 341.4, bottom: 80 }, 'right', true],
  ['below the page', { dx: 0, dy: 500 }, { left: 315, bottom: 0 }, undefined, false],
  ['above the page', { dx: 0, dy: -900 }, { left: 315, bottom: 592 }, undefined, false],
])('a ball dragged %s by %j ends at %j', (_, moved, expected, side, hidden) => {
  const position = moveBall(rest, moved, bounds);
  expect([position.left, position.bottom]).toEqual([expect.closeTo(expected.left), expected.bottom]);
  expect([getEdge(position, bounds), isHidden(position, bounds)]).toEqual([side, hidden]);
});

test('a touch is a tap if it is short and the ball hardly moves', () => {
  expect(isTap(rest, { left: 318, bottom: 80 }, 300)).toBe(true);
  expect(isTap(rest, { left: 318, bottom: 80 }, 600)).toBe(false);
  expect(isTap(rest, { left: 321, bottom: 80 }, 300)).toBe(false);
});
