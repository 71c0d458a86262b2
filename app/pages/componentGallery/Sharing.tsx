import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { showPoster } from 'app/components/poster/showPoster';
import { Share } from 'app/components/share/Share';
import { CheckInstall } from 'app/components/thirdPartyApps/CheckInstall';
import { settings } from 'app/core/settings';
import { useAppState } from 'app/core/store/hooks';
import { Sample } from './Sample';

const item = {
  id: 1,
  name: '曜岑 十字对开门冰箱 501升 一级能效 干湿分储 母婴专区 雪瓷白',
  mainImage: `//${settings.imageHost}/goods/crossDoor/white/studio.svg`,
  lowPrice: 459_900,
};

export default function Sharing() {
  const userInfo = useAppState(({ user }) => user.userInfo);
  const shareData = { title: '曜岑商城', url: 'https://m.yaocen.example/item?itemId=1' };
  return (
    <>
      <Sample name="Share（员工和店主可生成海报）" row>
        <Share shareData={shareData} itemProps={{ item }} />
        <Button onClick={() => showPoster({ userInfo, shareData })}>商城海报</Button>
        <Button onClick={() => showPoster({ userInfo, shareData, item })}>商品海报</Button>
        <Button onClick={() => showPoster({ userInfo, shareData, o2oShopId: 57 })}>店铺海报</Button>
      </Sample>
      <Sample name="CheckInstall" row>
        <CheckInstall>
          {({ Ali, Wechat }) => (
            <Text>{`支付宝${Ali ? '已' : '未'}安装，微信${Wechat ? '已' : '未'}安装`}</Text>
          )}
        </CheckInstall>
      </Sample>
    </>
  );
}
