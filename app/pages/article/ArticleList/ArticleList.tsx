import { Answered } from 'app/components/Answered';
import { BackButton } from 'app/components/BackButton';
import { ScrollView } from 'app/components/kit/ScrollView';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { SearchInput } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { ArticleRow } from '../ArticleRow';
import { ArticleMenuSection } from './ArticleMenuSection';
import { ArticleSearch } from './ArticleSearch';

export interface Params {
  /** The menu to show. */
  id?: Id;
  /** The menu to show, and to search alone. */
  menuId?: Id;
}

/** What stands under a menu, and a search through the articles. */
export default function ArticleList({ navigation, params: { id, menuId } }: ScreenProps<Params>) {
  const [isSearching, setSearching] = useState(false);
  const question = useMenuContent(id ?? menuId);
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
      <Answered {...question} empty={<ListEmpty text="没有内容哦，试试换下关键词吧" />}>
        {({ menus, articles }) => (
          <ScrollView>
            {menus.map((section) => (
              <ArticleMenuSection key={section.menu.id} {...section} />
            ))}
            {articles.map((article) => (
              <ArticleRow key={article.id} article={article} />
            ))}
          </ScrollView>
        )}
      </Answered>
      <ArticleSearch visible={isSearching} menuId={menuId} onClose={() => setSearching(false)} />
    </View>
  );
}

/** The menus below this one and its own articles; nothing when there are neither. */
function useMenuContent(menuId: Id = '') {
  const dispatch = useDispatch();
  return useAnswer(
    useCallback(async () => {
      if (!menuId) return undefined;
      const [menus, articles] = await Promise.all([
        dispatch({ type: 'article/getMenuList', payload: { menuId } }),
        dispatch({ type: 'article/getArticlesByMenuId', payload: { searchId: menuId } }),
      ]);
      return menus.length + articles.length > 0 ? { menus, articles } : undefined;
    }, [dispatch, menuId]),
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  header: { height: 45, backgroundColor: colors.white },
});
