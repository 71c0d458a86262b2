import { animateDraw, RING_LENGTH } from './animateDraw';

const EMPTY_CELL = 4;
const prizes = Array.from({ length: RING_LENGTH }, (_, index) => ({
  id: 100 + index,
  name: index === EMPTY_CELL ? undefined : '电饭煲',
}));

/**
 * Runs the animation for a result that arrives after this number of steps. Returns where the highlight stops, the
 * number of steps and the duration.
 */
async function runAnimation(id: number | undefined, resultAfter: number, start = -1) {
  let position = start;
  let steps = 0;
  let time = 0;
  await animateDraw({
    prizes,
    step: () => {
      steps += 1;
      position = (position + 1) % RING_LENGTH;
      return position;
    },
    getResult: () => (steps >= resultAfter ? { id } : undefined),
    isCancelled: () => false,
    pause: async (milliseconds) => {
      time += milliseconds;
    },
  });
  return { position, steps, time };
}

test.each([
  ['an early result', 103, 5, 3],
  ['a late result', 107, 90, 7],
  ['no prize', undefined, 5, EMPTY_CELL],
])(
  'with %s, the highlight stops on the right cell after another round',
  async (_, id, resultAfter, expected) => {
    const { position, steps, time } = await runAnimation(id, resultAfter);
    expect(position).toBe(expected);
    expect(steps).toBeGreaterThan(Math.max(30, resultAfter) + RING_LENGTH - 1);
    expect(time).toBeGreaterThan(5000);
  },
);

test('the next draw starts at the highlighted cell', async () => {
  expect((await runAnimation(101, 1, 6)).position).toBe(1);
});

test("the animation ends immediately if the prize isn't on the board", async () => {
  expect((await runAnimation(999, 1)).steps).toBe(31);
});
