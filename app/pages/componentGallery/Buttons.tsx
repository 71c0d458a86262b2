import { Button, type ButtonProps } from 'app/components/kit/Button';
import { wait } from 'app/core/wait';
import { Sample } from './Sample';

const types: ButtonProps['type'][] = ['primary', 'default', 'ghost', 'warning'];
const sizes: ButtonProps['size'][] = ['large', 'middle', 'middleSmall', 'small'];

const simulateRequest = () => wait(2000);

export default function Buttons() {
  return (
    <>
      {types.map((type) => (
        <Sample key={type} name={`Button type="${type}"`} row>
          {sizes.map((size) => (
            <Button key={size} type={type} size={size} onClick={simulateRequest}>
              {size}
            </Button>
          ))}
        </Sample>
      ))}
      <Sample name="disabled, loading" row>
        <Button type="primary" size="middle" disabled>
          提交订单
        </Button>
        <Button type="primary" size="middle" loading>
          提交中
        </Button>
        <Button type="ghost" size="middle" width="fixed">
          去付款
        </Button>
      </Sample>
      <Sample name='size="global"'>
        <Button type="primary" size="global" onClick={simulateRequest}>
          保存并使用这个收货地址
        </Button>
      </Sample>
    </>
  );
}
