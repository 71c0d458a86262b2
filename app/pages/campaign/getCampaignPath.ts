/** Returns the CMS path of a campaign page. `pageSrc` is the page's name in its URL. */
export const getCampaignPath = (pageSrc: string) => `/special_activity_page/${pageSrc}`;
