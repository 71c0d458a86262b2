import { animateDraw, RING_LENGTH } from './animateDraw';

const NOTHING = 4;
const prizes = Array.from({ length: RING_LENGTH }, (_, index) => ({
  id: 100 + index,
  name: index === NOTHING ? undefined : '电饭煲',
}));

/** Plays a draw that is answered after so many steps; answers where the light stops, after how many steps and how long. */
async function play(id: number | undefined, answeredAfter: number, start = -1) {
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
    getResult: () => (steps >= answeredAfter ? { id } : undefined),
    isCancelled: () => false,
    pause: async (milliseconds) => {
      time += milliseconds;
    },
  });
  return { place: position, steps, time };
}

test.each([
  ['an early answer', 103, 5, 3],
  ['a late answer', 107, 90, 7],
  ['no prize', undefined, 5, NOTHING],
])('%s: the light stops on the prize after one more round', async (_, id, answeredAfter, expected) => {
  const { place: position, steps, time } = await play(id, answeredAfter);
  expect(position).toBe(expected);
  expect(steps).toBeGreaterThan(Math.max(30, answeredAfter) + RING_LENGTH - 1);
  expect(time).toBeGreaterThan(5000);
});

test('the next draw goes on from where the light stands', async () => {
  expect((await play(101, 1, 6)).place).toBe(1);
});

test('a draw that is on no cell ends', async () => {
  expect((await play(999, 1)).steps).toBe(31);
});
