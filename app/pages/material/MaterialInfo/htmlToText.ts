/** The text of a piece of HTML as it is pasted elsewhere. */
export const htmlToText = (html = '') => html.replace(/<br\s*\/?>/gi, '\n').replace(/<.*?>/g, '');
