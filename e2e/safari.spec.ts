import { expect, journey } from './journey';

journey.use({ edition: 'web', as: '13800000001', link: '/item?itemId=10102' });

journey(
  'in Safari back closes what lies over a page, and then leads to the one before',
  async ({ safari }) => {
    await safari.tap('购物车');
    await expect.poll(safari.address).toBe('/ItemCart');
    await safari.tap('编辑');
    await safari.tap('全选');
    await safari.tap('删除');
    await safari.sees('确定要删除吗?');
    await safari.back();
    await safari.sees('完成');
    await expect.poll(safari.address).toBe('/ItemCart');
    await safari.back();
    await safari.sees('立即购买');
    await expect.poll(safari.address).toBe('/item?itemId=10102');
  },
);
