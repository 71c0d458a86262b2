import { AgreementView } from 'app/components/agreement/AgreementView';
import { showAgreement } from 'app/components/agreement/showAgreement';
import { showPrivateProtocols } from 'app/components/agreement/showProtocols';
import { Button } from 'app/components/kit/Button';
import { Toast } from 'app/components/overlay/Toast';
import { AgreementTypeMap } from 'app/domain/agreement';
import { Sample } from './Sample';

const openAgreement = (isRegister: boolean) => () =>
  showAgreement(
    () => Toast.info('已取消'),
    () => Toast.info('已同意'),
    isRegister,
  );

export default function Agreements() {
  return (
    <>
      <Sample name="打开" row>
        <Button onClick={openAgreement(false)}>登录时</Button>
        <Button onClick={openAgreement(true)}>注册时</Button>
        <Button onClick={showPrivateProtocols}>隐私政策</Button>
      </Sample>
      <Sample name="AgreementView forView">
        <AgreementView type={AgreementTypeMap.LegalDeclaration} forView outsidePadding={0} height={360} />
      </Sample>
    </>
  );
}
