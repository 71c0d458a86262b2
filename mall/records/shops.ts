import { Refusal } from '../refusal';

/** The partner shops; each belongs to one of the people. */
const SHOPS = [
  {
    id: 57,
    name: '海峰家电生活馆',
    address: '山东省青岛市市南区香港中路 88 号',
    servicePhone: '0532-88000057',
    outerId: 'QD0057',
    username: '13800000005',
    seller: '王海峰',
    logo: '',
    backImage: '',
    status: 1,
  },
  {
    id: 58,
    name: '雅静电器',
    address: '山东省青岛市崂山区松岭路 12 号',
    servicePhone: '0532-88000058',
    outerId: 'QD0058',
    username: '13800000006',
    seller: '孙雅静',
    logo: '',
    backImage: '',
    status: 1,
  },
];

export function shopById(id: number) {
  const shop = SHOPS.find((one) => one.id === id);
  if (!shop) throw new Refusal(404, '店铺不存在');
  return shop;
}
