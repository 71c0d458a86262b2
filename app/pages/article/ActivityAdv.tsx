import { ListView } from 'app/components/list/ListView';
import { Screen } from 'app/components/screen/Screen';
import { SearchInput } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { getShopId } from 'app/core/http/shopId';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { Article } from 'app/domain/article';
import { ArticleRow } from './ArticleRow';

const PARTNER_SHOP_MENU_ID = '116';
const OFFICIAL_SHOP_MENU_ID = '6';

const renderRow = (article: Article) => <ArticleRow article={article} headerText="公告详情" />;

/** Announcements of the official shop or of the current partner shop. */
export default function ActivityAdv({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const menuId = getShopId() ? PARTNER_SHOP_MENU_ID : OFFICIAL_SHOP_MENU_ID;
  return (
    <Screen headerTitle="活动公告">
      <SearchInput
        isText
        iconLeft
        iconRight={false}
        wrapStyle={styles.search}
        inputProps={{
          text: '有问题？搜一搜哦',
          onPress: () => navigation.navigate('ArticleList', { id: menuId }),
        }}
      />
      <ListView
        pageSize={20}
        pullable={false}
        onFetch={(page) => dispatch({ type: 'article/getActivityAdvList', payload: { ...page, menuId } })}
        renderRow={renderRow}
        emptyText="暂无活动公告"
        emptyIconType="kongyemianwenzhangliebiao"
      />
    </Screen>
  );
}

const styles = createStyles({
  search: { height: 48, flexShrink: 0, backgroundColor: colors.white },
});
