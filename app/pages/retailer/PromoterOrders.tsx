import { RetailerOrderItem } from 'app/components/commission/RetailerOrderItem';
import { Header } from 'app/components/Header';
import { PagedList } from 'app/components/list/PagedList';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { Tabs } from 'app/components/tabs/Tabs';
import type { ShareOrder } from 'app/records/commission';
import type { CommissionList } from 'app/records/commission/shareOrder';
import type { PageQuery, Paging } from 'app/records/paging';
import { View } from 'react-native';

type Fetch = (page: PageQuery) => Promise<Paging<ShareOrder>>;

interface PromoterOrdersProps {
  title: string;
  list: CommissionList;
  fetchOrders: Fetch;
  fetchRefunds: Fetch;
}

/** Orders of promoters with what they earn, and what went back of them. */
export const PromoterOrders = ({ title, list, fetchOrders, fetchRefunds }: PromoterOrdersProps) => (
  <View style={styles.screen}>
    <Header headerTitle={title} />
    <Tabs tabs={[{ title: '订单明细' }, { title: '退款明细' }]}>
      <PagedList
        pageSize={10}
        onFetch={({ pageNo, pageSize }) => fetchOrders({ pageNo, pageSize })}
        renderItem={({ item }) => <RetailerOrderItem order={item} list={list} />}
        emptyText="暂无订单明细"
        emptyIcon="kongyemianQuanbudingdan"
      />
      <PagedList
        pageSize={10}
        onFetch={({ pageNo, pageSize }) => fetchRefunds({ pageNo, pageSize })}
        renderItem={({ item }) => <RetailerOrderItem order={item} list={list} isRefund />}
        emptyText="暂无退款明细"
        emptyIcon="kongyemiantuikuanmingxisvg"
      />
    </Tabs>
  </View>
);

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });
