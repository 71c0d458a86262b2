import { resolveUrl } from 'app/core/http/mallHost';

/** What a link hands to a screen: texts, and lists of them for `times[0]=10&times[1]=14`. */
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

/** A "%" that stands for itself stays. */
export const decodePath = (path: string) =>
  path.replace(/(%[\da-f]{2})+/gi, (code) => {
    try {
      return decodeURIComponent(code);
    } catch {
      return code;
    }
  });

/** The path, without its first slash, and the parameters of an address; a path alone is one of the mall's. */
export function urlToPathAndParams(link: string): { path: string; params: LinkParams } {
  const url = resolveUrl(link);
  if (!url) return { path: link, params: {} };
  return { path: decodePath(url.pathname.slice(1)), params: parseParams(url.searchParams) };
}
