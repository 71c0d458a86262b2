import { ActionSheet } from 'app/components/sheet/ActionSheet';
import { Popup } from 'app/components/sheet/Popup';

export function GenderSheet({ setGender }: { setGender: (gender: number) => void }) {
  const choose = (gender: number) => () => {
    Popup.hide();
    setGender(gender);
  };
  return (
    <ActionSheet
      actions={[
        { name: '男', onPress: choose(1) },
        { name: '女', onPress: choose(2) },
      ]}
    />
  );
}
