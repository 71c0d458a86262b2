import { Button } from 'app/components/kit/Button';
import { Popup } from 'app/components/kit/Popup';
import { Toast } from 'app/components/kit/Toast';
import { AddressPopup } from 'app/components/popups/AddressPopup/AddressPopup';
import { SelectPopup } from 'app/components/popups/SelectPopup';
import { Sample } from './Sample';

const reasons = ['质量问题', '商品与描述不符', '七天无理由退货'].map((label, value) => ({ label, value }));

export default function Popups() {
  const tell = (names: string[]) => Toast.info(names.join(' '));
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
        <Button type="ghost" onClick={() => Popup.show(<AddressPopup returnCityInfo={tell} />)}>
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
                returnCityInfo={tell}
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
