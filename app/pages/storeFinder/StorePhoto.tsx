import { Image } from 'app/components/kit/Image';
import type { SpecialityStore } from 'app/domain/store';
import { images } from 'app/images/index';

/** A photo of the store's front, or a drawing as a placeholder. */
export const StorePhoto = ({ store: { doorPhoto } }: { store: SpecialityStore }) => (
  <Image
    source={doorPhoto ? { uri: doorPhoto, notCdn: true } : images['shop/shop-front']}
    resizeMode="cover"
    style={{ width: '100%', height: 188 }}
  />
);
