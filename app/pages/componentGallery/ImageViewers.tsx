import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import { TitlePrice } from 'app/components/item/TitlePrice';
import { Button } from 'app/components/kit/Button';
import { settings } from 'app/core/settings';
import { Sample } from './Sample';

const imageUrls = ['studio', 'room', 'close', 'lost'].map(
  (view) => `//${settings.imageHost}/${view === 'lost' ? 'lost' : 'goods'}/crossDoor/white/${view}.svg`,
);

export default function ImageViewers() {
  return (
    <>
      <Sample name="openImageViewer" row>
        <Button onClick={() => openImageViewer({ imageUrls, index: 1 })}>第二张</Button>
        <Button
          onClick={() =>
            openImageViewer({ imageUrls: imageUrls.slice(0, 1), longPress: true, materialId: 1 })
          }
        >
          长按分享
        </Button>
      </Sample>
      <Sample name="TitlePrice" row>
        <TitlePrice price="¥1299.50" />
        <TitlePrice price="1299" />
        <TitlePrice price="12.5" noParse />
      </Sample>
    </>
  );
}
