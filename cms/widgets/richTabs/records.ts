import type { Id } from 'app/core/id';
import type { HotArea } from 'cms/HotAreas';
import type { DesignLink } from 'cms/records';
import type { StyleV2 } from 'cms/styles';
import type { SizedPicture } from 'cms/WidePicture';

export interface RichTabGoods {
  id: Id;
  goodsCover?: string;
  goodsName?: string;
  /** As the operators typed it, in yuan. */
  goodsPrice?: string | number;
  goodsDesc?: string;
}

export interface RichTab {
  key: string;
  images?: { defaultImage?: SizedPicture; activeImage?: SizedPicture };
  children?: RichTab[];
  /** Anything else shows the goods. */
  contentType?: 'contentHotArea' | string;
  contentHotArea?: { image?: SizedPicture; coordinates?: HotArea[] };
  contentGoodsList?: RichTabGoods[];
}

export type CoverStyle = StyleV2 & { coverImage?: SizedPicture; link?: DesignLink };

export interface RichTabsContent {
  containerStyle?: StyleV2;
  coverStyle?: CoverStyle;
  tabContainerStyle?: StyleV2;
  tabListStyle?: StyleV2;
  tabSubListStyle?: StyleV2;
  tabContentStyle?: StyleV2;
  goodsStyle?: StyleV2;
  hotAreaStyle?: StyleV2;
  items?: RichTab[];
}
