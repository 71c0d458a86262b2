import type { Id } from 'app/core/id';
import type { ShopSign } from './person';

/** The referrer of the user, and the data for the user's own share links. */
export interface ShareInfo {
  /** ID for the user's own share links. Starts with "U" for employees, otherwise with "S". */
  shareId?: string;
  /** 1: shows the banner of the employee who shared the link, 2: the banner of a partner shop */
  shareType?: number;
  shopSign?: ShopSign & {
    logo?: string;
    username?: string;
    cityId?: Id;
    longitude?: number;
    latitude?: number;
    authAt?: number;
    cn?: string;
    avatarUrl?: string;
  };
  /** See `ShowSignType`. */
  showSignType?: number;
  /** "true": the home tab shows no banner. */
  isCsd?: string;
  /** The employee who referred the user. */
  shopInfo?: { cn?: string; email?: string; extra?: { refererCnName?: string; refererEmail?: string } };
}
