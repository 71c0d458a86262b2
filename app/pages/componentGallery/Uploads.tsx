import { SmallBought } from 'app/components/order/SmallBought';
import { AntdImagePicker } from 'app/components/upload/AntdImagePicker';
import { CommentText } from 'app/components/upload/CommentText';
import { MultiImagePicker } from 'app/components/upload/MultiImagePicker';
import { images as pictures } from 'app/images/index';
import { useState } from 'react';
import { Sample } from './Sample';

const itemInfo = {
  itemName: '曜岑 510升十字对开门冰箱 一级能效双变频风冷无霜 家用超薄嵌入式大容量',
  attrText: '星空灰 510L',
};

export default function Uploads() {
  const [images, setImages] = useState<{ url: string }[]>([]);
  const grid = {
    images,
    onUpload: (url: string) => setImages((previous) => [...previous, { url }]),
    onDelete: (position: number) => setImages((previous) => previous.filter((_, at) => at !== position)),
  };
  return (
    <>
      <Sample name="SmallBought">
        <SmallBought itemInfo={itemInfo} btns={[{ text: '晒单' }, { text: '去评价', color: '#00AAA6' }]} />
        <SmallBought itemInfo={{ itemName: '曜岑 净水器滤芯' }} />
      </Sample>
      <Sample name="CommentText" row>
        <CommentText style={{ flex: 1 }} context="冰箱很安静，" />
      </Sample>
      <Sample name="MultiImagePicker" row>
        <MultiImagePicker {...grid} emptyTip="添加照片" />
      </Sample>
      <Sample name="AntdImagePicker" row>
        <AntdImagePicker title="上传身份证人像面" defaultImage={pictures['user/sfz_z']} />
        <AntdImagePicker title="身份证国徽面" defaultImage={pictures['user/sfz_b']} disabled />
        <AntdImagePicker />
      </Sample>
    </>
  );
}
