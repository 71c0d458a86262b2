import type { Id } from 'app/core/id';
import type { ShopSign } from './person';

/** Through whose share a user came, and what their own shares carry. */
export interface ShareInfo {
  /** "U" and digits for an employee's share, "S" and digits otherwise. */
  shareId?: string;
  /** 1 shows the sharer's own sign, 2 a partner shop's. */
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
  showSignType?: number;
  /** "true": the home tab shows no sign. */
  isCsd?: string;
  /** The employee behind the share. */
  shopInfo?: { cn?: string; email?: string; extra?: { refererCnName?: string; refererEmail?: string } };
}
