/** The ids of the pages, as tabs and links name them. */
export const PAGES = {
  home: 1,
  category: 2,
  cart: 3,
  hotSell: 4,
  partnerHome: 5,
  renew: 11,
  newKitchen: 12,
  summer: 13,
  memberDay: 14,
  picks: 21,
  cooling: 22,
  laundry: 23,
  air: 24,
  kitchen: 25,
  small: 26,
} as const;
