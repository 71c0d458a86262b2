import type { Id } from 'app/core/id';

/** An online exclusive store. */
export interface O2OShop {
  id: number;
  name: string;
  logo: string;
  backImage: string;
  address: string;
  servicePhone: string;
  /** The shop's code in the sales network. */
  outerId: string;
  /** -1 or -2: the shop does not exist. */
  status: number;
  /** JSON text of share and search settings. */
  extraJson: string;
  seller: string;
  username: string;
  authAt: number;
  authStatus: boolean;
  authShow: boolean;
}

/** The signboards that a shop may show. */
export interface O2OShopDefault {
  /** The present one. */
  logo: string;
  logoURLs: string[];
}

export interface FinanceUpdate {
  type: number | string;
  shopId: Id;
  data: object;
}

/** How the picture of a shop's mini-program code is drawn. */
export interface SunCodeOptions {
  scene: string;
  page: string;
  width: number;
  autoColor: boolean;
  lineColor: { r: number | string; g: number | string; b: number | string };
  isHyaline: boolean;
}
