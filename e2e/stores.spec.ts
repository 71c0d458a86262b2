import { test } from './fixtures';

test('the user finds a store in another city and opens its map', async ({ app }) => {
  await app.open('NearbyShops');
  await app.waitForText('曜岑专卖店（市南区店）');
  await app.tap('选择城市');
  await app.tap('湖北省');
  await app.tap('武汉市');
  await app.tap('江岸区');
  await app.tap('曜岑专卖店（江岸区店）');
  await app.waitForText('销售类别');
  await app.tap('查看地图');
  await app.waitForText('湖北省武汉市江岸区');
});
