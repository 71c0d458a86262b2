import type { Id } from 'app/core/id';

/** A partner shop. */
export interface O2OShop {
  id: number;
  name: string;
  logo: string;
  backImage: string;
  address: string;
  servicePhone: string;
  /** The shop's ID in the sales network. */
  outerId: string;
  /** -1 or -2: the shop doesn't exist. */
  status: number;
  /** JSON object with settings for sharing and search. */
  extraJson: string;
  seller: string;
  username: string;
  authAt: number;
  authStatus: boolean;
  authShow: boolean;
}

/** Banner images that a shop can choose from. */
export interface O2OShopDefault {
  /** The selected image. */
  logo: string;
  logoURLs: string[];
}

export interface FinanceUpdate {
  type: number | string;
  shopId: Id;
  data: object;
}

/** Options for rendering a shop's mini program QR code. */
export interface SunCodeOptions {
  scene: string;
  page: string;
  width: number;
  autoColor: boolean;
  lineColor: { r: number | string; g: number | string; b: number | string };
  isHyaline: boolean;
}
