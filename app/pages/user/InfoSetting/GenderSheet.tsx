import { Popup } from 'app/components/kit/Popup';
import { ChoiceSheet } from 'app/components/sheet/ChoiceSheet';

export function GenderSheet({ setGender }: { setGender: (gender: number) => void }) {
  const choose = (gender: number) => () => {
    Popup.hide();
    setGender(gender);
  };
  return (
    <ChoiceSheet
      choices={[
        { name: '男', onPress: choose(1) },
        { name: '女', onPress: choose(2) },
      ]}
    />
  );
}
