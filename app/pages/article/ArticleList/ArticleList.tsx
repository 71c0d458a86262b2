import { ListEmpty } from 'app/components/list/ListEmpty';
import { ListView, type PageParams } from 'app/components/list/ListView';
import { BackButton } from 'app/components/screen/BackButton';
import { SearchInput } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { Article, ArticleMenu } from 'app/domain/article';
import { useState } from 'react';
import { View } from 'react-native';
import { ArticleRow } from '../ArticleRow';
import { ArticleMenuSection } from './ArticleMenuSection';
import { ArticleSearch } from './ArticleSearch';

export interface Params {
  /** The menu to show. */
  id?: Id;
  /** Like `id`, but also limits the search to this menu. */
  menuId?: Id;
}

/** The articles of a menu, and a search for articles. */
export default function ArticleList({ navigation, params: { id, menuId } }: ScreenProps<Params>) {
  const [isSearching, setSearching] = useState(false);
  const menu = id ?? menuId;
  return (
    <View style={styles.screen}>
      <View style={styles.header}>
        <SearchInput
          isText
          iconLeft
          iconRight={false}
          inputProps={{ text: '有问题？搜一下哦', onPress: () => setSearching(true) }}
          left={<BackButton onPress={navigation.goBack} />}
        />
      </View>
      {menu ? <MenuContent key={menu} menuId={menu} /> : <NoContent />}
      <ArticleSearch visible={isSearching} menuId={menuId} onClose={() => setSearching(false)} />
    </View>
  );
}

/** The submenus of a menu, followed by its own articles. */
function MenuContent({ menuId }: { menuId: Id }) {
  const dispatch = useDispatch();
  const [menus, setMenus] = useState<readonly ArticleMenu[]>([]);
  const load = async (page: PageParams) => {
    const [articles, submenus] = await Promise.all([
      dispatch({ type: 'article/getArticlesByMenuId', payload: { searchId: menuId, ...page } }),
      page.pageNo === 1 && dispatch({ type: 'article/getMenuList', payload: { menuId } }),
    ]);
    if (submenus) setMenus(submenus);
    return articles;
  };
  return (
    <ListView
      onFetch={load}
      renderRow={renderRow}
      keyExtractor={({ id }) => id}
      pullable={false}
      renderHeader={() => (
        <>
          {menus.map((section) => (
            <ArticleMenuSection key={section.menu.id} {...section} />
          ))}
        </>
      )}
      renderEmpty={() => (menus.length > 0 ? null : <NoContent />)}
    />
  );
}

const renderRow = (article: Article) => <ArticleRow article={article} />;

const NoContent = () => <ListEmpty text="没有内容哦，试试换下关键词吧" />;

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  header: { height: 45, backgroundColor: colors.white },
});
