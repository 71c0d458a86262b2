/** What a screen tells of a page that didn't come. */
export const loadErrorText = ({ status }: { status?: number }) =>
  status === 404 ? '未找到该页' : '载入出错';
