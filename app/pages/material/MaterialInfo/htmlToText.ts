/** Converts HTML to plain text, so that it can be pasted into other apps. */
export const htmlToText = (html = '') => html.replace(/<br\s*\/?>/gi, '\n').replace(/<.*?>/g, '');
