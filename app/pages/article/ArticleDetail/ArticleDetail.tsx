import { ScrollView } from 'app/components/kit/ScrollView';
import { WebView } from 'app/components/kit/WebView';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { SearchBar } from 'app/components/search/SearchBar';
import { Share } from 'app/components/share/Share';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { SharedLink } from 'app/models/user/account';
import type { RouteName } from 'app/pages';
import { useBack } from 'app/shell/navigation/useBack';
import { useEffect } from 'react';
import { View } from 'react-native';
import { ArticleHeader } from './ArticleHeader';
import { useArticleShare } from './useArticleShare';

export interface Params extends SharedLink {
  id: Id;
  headerText?: string;
  /** Makes the back arrow open `route` instead of the previous screen. */
  needReload?: boolean;
  route?: RouteName;
}

const CONTENT_CSS = `
body { padding: 0 12px; }
p { margin: 0; }
img { width: 100%; }`;

/** An article with its images, videos and links. */
export default function ArticleDetail({ params }: ScreenProps<Params>) {
  const { id, headerText = '资讯详情', needReload, route } = params;
  const dispatch = useDispatch();
  const request = useActionRequest({ type: 'article/getDetail', payload: { id } });
  useEffect(() => {
    dispatch({ type: 'article/addReadTime', payload: { id } });
  }, [dispatch, id]);
  const leave = useBack(needReload && route ? { backRoute: { routeName: route } } : {});
  const shareData = useArticleShare(id, request.data, params);

  return (
    <View style={styles.screen}>
      <SearchBar
        leftIcon="ic-back"
        leftExecutionFunction={leave}
        centerText={headerText}
        rightExtraComponent={shareData && <Share mustLogin shareData={shareData} />}
      />
      <AsyncContent {...request}>
        {(article) => (
          <ScrollView scrollsChildToFocus={false} contentContainerStyle={styles.content}>
            <ArticleHeader article={article} />
            {!!article.content && <WebView Html={article.content} css={CONTENT_CSS} />}
          </ScrollView>
        )}
      </AsyncContent>
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { paddingBottom: space.xl },
});
