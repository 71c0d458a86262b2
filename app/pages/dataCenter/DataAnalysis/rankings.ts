import type { ItemRanking } from 'app/domain/report';
import type { MetricType } from 'app/domain/report/dataFormat';

interface Ranking {
  name: ItemRanking;
  title: string;
  field: 'fee' | 'quantity' | 'pv' | 'uv';
  type?: MetricType;
}

export const rankings: Ranking[] = [
  { name: 'saleFee', title: '销售金额', field: 'fee', type: 'price' },
  { name: 'saleQuantity', title: '销售件数', field: 'quantity' },
  { name: 'addCart', title: '加购件数', field: 'quantity' },
  { name: 'visitPv', title: '浏览量', field: 'pv' },
  { name: 'visitUv', title: '访客数', field: 'uv' },
];
