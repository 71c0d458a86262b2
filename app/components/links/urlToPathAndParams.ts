import { resolveUrl } from 'app/core/http/baseUrl';

/** The query parameters of a link. `times[0]=10&times[1]=14` becomes a list. */
export type LinkParams = Record<string, string | string[] | undefined>;

function parseParams(query: URLSearchParams): LinkParams {
  const params = new Map<string, string | string[]>();
  query.forEach((value, name) => {
    const [, list] = /^(.+)\[\d*\]$/.exec(name) ?? [];
    if (list) params.set(list, [params.get(list) ?? [], value].flat());
    else params.set(name, value);
  });
  return Object.fromEntries(params);
}

/** Decodes a path. A "%" that isn't part of a code stays as it is. */
export const decodePath = (path: string) =>
  path.replace(/(%[\da-f]{2})+/gi, (code) => {
    try {
      return decodeURIComponent(code);
    } catch {
      return code;
    }
  });

/** Returns the path of a URL, without the leading slash, and its query parameters. The URL may be relative. */
export function urlToPathAndParams(link: string): { path: string; params: LinkParams } {
  const url = resolveUrl(link);
  if (!url) return { path: link, params: {} };
  return { path: decodePath(url.pathname.slice(1)), params: parseParams(url.searchParams) };
}
