import { useOwnShare, useOwnShareId } from 'app/components/share/useOwnShare';
import { getNetworkDomain } from 'app/core/http/baseUrl';
import { toQueryString } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import { parseJson } from 'app/core/parse';
import type { Article } from 'app/domain/article';
import type { SharedLink } from 'app/models/user/account';

/** Returns the data for sharing the article; undefined if it can't be shared. */
export function useArticleShare(id: Id, article: Article | undefined, shared: SharedLink) {
  const shareId = useOwnShareId(useOwnShare(shared));
  if (!article?.canShare) return undefined;
  const { shareImg } = parseJson<{ shareImg?: string }>(article.extra, {});
  return {
    title: article.name,
    desc: article.articleDesc || '你的朋友分享了一篇来自曜岑商城的文章!',
    link: `${getNetworkDomain()}/ArticleDetail?${toQueryString({ id, shareId })}`,
    imgUrl: shareImg,
  };
}
