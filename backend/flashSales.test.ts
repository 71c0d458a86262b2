/** @jest-environment node */
import type { SeckillShow } from 'app/domain/flashSale';
import { createTestClient } from './createTestClient';
import { formatTime } from './domain/beijingTime';
import { HOUR } from './domain/seededRandom';
import { createBackend } from './server';

test('the endpoint for the current flash sale returns the running one, or the next one if none is running', async () => {
  const backend = createBackend();
  const guest = await createTestClient(backend);
  const current = async (...times: number[]): Promise<SeckillShow> =>
    (await guest.get(`/api/quorvel/seckill-promotion/shows/current?channel=4&times=${times}`)).body;
  const hour = Number(formatTime(backend.state.now()).slice(0, 2));
  // Rounds down to the even hour at which the running sale began: 13 gives 12, and 12 stays 12.
  const began = hour - (hour % 2);
  // The remainder wraps the late evening round to midnight: a sale that began at 22 is followed by
  // the one at 0, not 24.
  const show = await current(began, (began + 2) % 24);
  expect(show.isCurrent).toBe(true);
  for (const { promotion } of show.items ?? [])
    expect(backend.state.campaigns.find((one) => one.promotion.id === promotion?.id)?.promotion.endAt).toBe(
      show.firstEndAt,
    );
  // With the running hour left out of the query, the endpoint has to fall back to the sale that
  // comes next.
  const next = await current((began + 2) % 24);
  expect(next.isCurrent).toBe(false);
  expect(next.time - show.time).toBe(2 * HOUR);
});

test("the hourly sales don't include tomorrow's sale, even if the server starts on the hour", async () => {
  // The fixed clock stands 30 seconds past 17:00 in Beijing, so the sale of 16:00 is still running
  // and comes first.
  const guest = await createTestClient(
    createBackend({ machine: () => Date.parse('2027-01-02T17:00:30+08:00') }),
  );
  // Inside the template the array turns into "0,1,2" and so on up to 23, the list that the query
  // takes.
  const hours = Array.from({ length: 24 }, (_, hour) => hour);
  const { body } = await guest.get(`/api/quorvel/seckill-promotion/shows?channel=4&times=${hours}`);
  expect(body.map(({ time }: SeckillShow) => formatTime(time))).toEqual(['16:00', '18:00', '20:00']);
});
