/** @jest-environment node */

import { createTestClient } from './createTestClient';
import { createBackend } from './server';

test('the article search finds notices from headquarters only if their menu is given', async () => {
  const owner = await createTestClient(createBackend(), '13800000005');
  const found = async (query: string) =>
    (await owner.get(`/api/quorvel/article/search?content=${encodeURIComponent('送装')}${query}`)).body.total;
  expect([await found('&menuId=135'), await found('')]).toEqual([2, 0]);
});
