import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { ListView, type PageParams } from 'app/components/list/ListView';
import { PagedList } from 'app/components/list/PagedList';
import { TabListView } from 'app/components/list/TabListView';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { space } from 'app/components/style/theme';
import { settings } from 'app/core/settings';
import { wait } from 'app/core/wait';
import { View } from 'react-native';
import { Sample } from './Sample';

interface Row {
  id: number;
  name: string;
}

const NAMES = ['冰箱', '滚筒洗衣机', '壁挂式空调', '65英寸全面屏智能语音超高清液晶平板电视机'];
const LATENCY_MS = 600;

/** Returns a fake request for the pages of a list with `total` rows. */
const createFakeRequest =
  (total: number) =>
  async ({ pageNo, pageSize }: PageParams) => {
    await wait(LATENCY_MS);
    const first = (pageNo - 1) * pageSize;
    const data: Row[] = Array.from(
      { length: Math.max(0, Math.min(pageSize, total - first)) },
      (_, index) => ({
        id: first + index + 1,
        name: NAMES[(first + index) % NAMES.length],
      }),
    );
    return { data, total, empty: total === 0 };
  };

const failsOnSecondPage = async (page: PageParams) => {
  await wait(LATENCY_MS);
  if (page.pageNo > 1) throw new Error('No network');
  return createFakeRequest(30)(page);
};
const alwaysFails = async () => {
  await wait(LATENCY_MS);
  throw new Error('No network');
};

const tabs = [
  { text: '未使用', fetchData: createFakeRequest(25) },
  { text: '已使用', fetchData: createFakeRequest(3) },
  { text: '已过期', fetchData: createFakeRequest(0) },
];

const renderRow = ({ id, name }: Row) => (
  <View style={styles.row}>
    <Text style={font.body}>{`${id}  ${name}`}</Text>
  </View>
);

const renderTile = ({ id, name }: Row) => (
  <View style={styles.tile}>
    <Image source={{ uri: settings.defaultShareImage }} style={styles.image} resizeMode="cover" />
    <Text numberOfLines={2}>{`${id}  ${name}`}</Text>
  </View>
);

export default function PagedLists() {
  return (
    <>
      <Sample name="ListView: 1000 rows" style={styles.list}>
        <ListView onFetch={createFakeRequest(1000)} renderRow={renderRow} pageSize={20} />
      </Sample>
      <Sample name="one row" style={styles.short}>
        <ListView onFetch={createFakeRequest(1)} renderRow={renderRow} />
      </Sample>
      <Sample name="the second page fails" style={styles.list}>
        <ListView onFetch={failsOnSecondPage} renderRow={renderRow} />
      </Sample>
      <Sample name="empty" style={styles.list}>
        <ListView
          onFetch={createFakeRequest(0)}
          renderRow={renderRow}
          emptyText="暂无订单"
          emptyBtn={{ onPress: () => wait(LATENCY_MS) }}
        />
      </Sample>
      <Sample name="the first page fails" style={styles.list}>
        <ListView onFetch={alwaysFails} renderRow={renderRow} />
      </Sample>
      <Sample name="two columns" style={styles.list}>
        <ListView onFetch={createFakeRequest(45)} renderRow={renderTile} numColumns={2} />
      </Sample>
      <Sample name="TabListView" style={styles.list}>
        <TabListView tabList={tabs} renderRow={renderRow} />
      </Sample>
      <Sample name="PagedList" style={styles.list}>
        <PagedList
          onFetch={({ pageNo }) => createFakeRequest(25)({ pageNo, pageSize: 10 })}
          pageSize={10}
          renderItem={({ item }) => renderRow(item)}
        />
      </Sample>
      <Sample name="PagedList, empty" style={styles.list}>
        <PagedList
          onFetch={({ pageNo }) => createFakeRequest(0)({ pageNo, pageSize: 10 })}
          renderItem={({ item }) => renderRow(item)}
          emptyIcon="kongyemianQuanbudingdan"
          emptyText="暂无账单"
        />
      </Sample>
    </>
  );
}

const styles = createStyles({
  list: { height: 400 },
  short: { height: 120 },
  row: { height: 56, justifyContent: 'center', paddingHorizontal: space.md, ...getBorderStyle() },
  tile: { padding: space.sm },
  image: { width: '100%', height: 150 },
});
