import { EmptyState } from 'app/components/list/EmptyState';

/** Shown for a city without stores. */
export const NoStores = () => (
  <EmptyState icon="kongyemianzhuanmaidian" text={'您所在的城市暂未设立专卖店\n切换其他城市看看吧～'} />
);
