/** The designer's path of a page that has an address of its own. */
export const campaignPath = (pageSrc: string) => `/special_activity_page/${pageSrc}`;
