/** An app has its storage to itself. */
export const onOtherPages = (_: (key: string, text: string) => unknown) => {};
