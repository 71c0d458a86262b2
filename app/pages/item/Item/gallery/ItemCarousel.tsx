import { Dots } from 'app/components/item/Dots';
import { Image } from 'app/components/kit/Image';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { canPlayItemVideos } from 'app/core/edition';
import type { ItemForView, ItemImage } from 'app/domain/item';
import loadingImage from 'app/images/loadingImage.png';
import { memo, useMemo, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useItem } from '../ItemContext';
import { VideoSlide } from './VideoSlide';

const QUALITY = 70;
/** How many images before and after the visible one are loaded. */
const NEAR = 1;

/** Returns the images of the item, starting with the main one. */
export function getItemImages({ item, itemDetail }: ItemForView): ItemImage[] {
  const { wapImages, images } = itemDetail;
  const itemImages = wapImages?.length ? wapImages : (images ?? []);
  const main = itemImages.findIndex(({ url }) => url === item.mainImage);
  return main > 0 ? [itemImages[main], ...itemImages.filter((_, index) => index !== main)] : itemImages;
}

interface ItemCarouselProps {
  openImageViewer: (images: { url: string }[], index: number) => void;
}

/** Square images of the item that the user can swipe through. */
export const ItemCarousel = memo(({ openImageViewer }: ItemCarouselProps) => {
  const { width } = useWindowDimensions();
  const item = useItem((entry) => entry.item);
  const itemImages = useMemo(() => getItemImages(item), [item]);
  const [index, setIndex] = useState(0);
  // The image from the previous screen has already been downloaded. It serves as a placeholder for the large version.
  const [previewImage] = useState(() => (item.itemDetail.itemId === undefined ? itemImages[0] : undefined));
  const hasVideo = useItem((entry) => canPlayItemVideos && entry.videoInfo.playInfos !== undefined);
  const pager = useRef<ScrollView>(null);

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIndex(Math.round(nativeEvent.contentOffset.x / width));

  return (
    <View style={{ width, height: width, backgroundColor: colors.background }}>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
      >
        {itemImages.map(({ url }, page) => (
          <View key={url} style={{ width, height: width }}>
            <Pressable
              style={StyleSheet.absoluteFill}
              onPress={() => openImageViewer(itemImages, page)}
              accessibilityRole="button"
              accessibilityLabel={`图片${page + 1}`}
            >
              {previewImage?.customProps && previewImage.url === url && (
                <Image source={{ uri: url }} {...previewImage.customProps} isNoDefault style={styles.image} />
              )}
              {Math.abs(page - index) <= NEAR && (
                <Image
                  source={{ uri: url }}
                  width={width}
                  height={width}
                  quality={QUALITY}
                  isNoDefault={previewImage?.url === url}
                  style={styles.image}
                />
              )}
            </Pressable>
            {hasVideo && page === 0 && <VideoSlide isShown={index === 0} />}
          </View>
        ))}
      </ScrollView>
      {itemImages.length === 0 && <Image source={loadingImage} resizeMode="cover" style={styles.image} />}
      {itemImages.length > 1 && !(hasVideo && index === 0) && (
        <Dots
          list={itemImages}
          activeIndex={index}
          onPress={(page) => pager.current?.scrollTo({ x: page * width })}
        />
      )}
    </View>
  );
});

const styles = createStyles({
  image: StyleSheet.absoluteFill,
});
