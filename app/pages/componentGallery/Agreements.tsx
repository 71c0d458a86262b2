import { AgreementView } from 'app/components/agreement/AgreementView';
import { showPrivateProtocols } from 'app/components/agreement/protocols';
import { showAgreement } from 'app/components/agreement/showAgreement';
import { Button } from 'app/components/kit/Button';
import { Toast } from 'app/components/kit/Toast';
import { AgreementTypeMap } from 'app/records/agreement';
import { Sample } from './Sample';

const ask = (isRegister: boolean) => () =>
  showAgreement(
    () => Toast.info('已取消'),
    () => Toast.info('已同意'),
    isRegister,
  );

export default function Agreements() {
  return (
    <>
      <Sample name="打开" row>
        <Button onClick={ask(false)}>登录时</Button>
        <Button onClick={ask(true)}>注册时</Button>
        <Button onClick={showPrivateProtocols}>隐私政策</Button>
      </Sample>
      <Sample name="AgreementView forView">
        <AgreementView type={AgreementTypeMap.LegalDeclaration} forView outsidePadding={0} height={360} />
      </Sample>
    </>
  );
}
