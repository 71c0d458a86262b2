import { AddressPopup } from 'app/components/address/AddressPopup/AddressPopup';
import { Button } from 'app/components/kit/Button';
import { Toast } from 'app/components/overlay/Toast';
import { Popup } from 'app/components/sheet/Popup';
import { SelectPopup } from 'app/components/sheet/SelectPopup';
import { Sample } from './Sample';

const reasons = ['质量问题', '商品与描述不符', '七天无理由退货'].map((label, value) => ({ label, value }));

export default function Popups() {
  const showRegion = (names: string[]) => Toast.info(names.join(' '));
  return (
    <>
      <Sample name="SelectPopup" row>
        <Button
          type="ghost"
          onClick={() =>
            Popup.show(
              <SelectPopup
                title="退货原因"
                list={reasons}
                selectedItem={reasons[1]}
                onChange={({ label }) => Toast.info(label)}
              />,
            )
          }
        >
          选择原因
        </Button>
      </Sample>
      <Sample name="AddressPopup" row>
        <Button type="ghost" onClick={() => Popup.show(<AddressPopup returnCityInfo={showRegion} />)}>
          选择地区
        </Button>
        <Button
          type="ghost"
          onClick={() =>
            Popup.show(
              <AddressPopup
                level={4}
                cityNames={['浙江省', '杭州市']}
                cityIds={[330000, 330100]}
                currentLevel={1}
                changeLevels={[2, 3, 4]}
                showLocationCity
                locationCity="杭州"
                returnCityInfo={showRegion}
              />,
            )
          }
        >
          修改地区
        </Button>
      </Sample>
    </>
  );
}
