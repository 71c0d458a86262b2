/** The designer's path of a page that has an address of its own. */
export const getCampaignPath = (pageSrc: string) => `/special_activity_page/${pageSrc}`;
