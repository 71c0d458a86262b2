import { RetailerOrderItem } from 'app/components/commission/RetailerOrderItem';
import { PagedList } from 'app/components/list/PagedList';
import { Screen } from 'app/components/screen/Screen';
import { Tabs } from 'app/components/tabs/Tabs';
import type { ShareOrder } from 'app/domain/commission';
import { type CommissionList, getShareOrderKey } from 'app/domain/commission/shareOrder';
import type { PageQuery, Paging } from 'app/domain/paging';

type FetchOrders = (page: PageQuery) => Promise<Paging<ShareOrder>>;

interface PromoterOrdersProps {
  title: string;
  list: CommissionList;
  fetchOrders: FetchOrders;
  fetchRefunds: FetchOrders;
}

/** Orders and refunds of promoters, with their commissions. */
export const PromoterOrders = ({ title, list, fetchOrders, fetchRefunds }: PromoterOrdersProps) => (
  <Screen headerTitle={title}>
    <Tabs tabs={[{ title: '订单明细' }, { title: '退款明细' }]}>
      <PagedList
        pageSize={10}
        keyExtractor={getShareOrderKey}
        onFetch={({ pageNo, pageSize }) => fetchOrders({ pageNo, pageSize })}
        renderItem={({ item }) => <RetailerOrderItem order={item} list={list} />}
        emptyText="暂无订单明细"
        emptyIcon="kongyemianQuanbudingdan"
      />
      <PagedList
        pageSize={10}
        keyExtractor={getShareOrderKey}
        onFetch={({ pageNo, pageSize }) => fetchRefunds({ pageNo, pageSize })}
        renderItem={({ item }) => <RetailerOrderItem order={item} list={list} isRefund />}
        emptyText="暂无退款明细"
        emptyIcon="kongyemiantuikuanmingxisvg"
      />
    </Tabs>
  </Screen>
);
