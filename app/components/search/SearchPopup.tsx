import type { Navigation } from 'app/core/navigation/navigation';

interface SearchPopupProps {
  visible: boolean;
  popUpHide: () => void;
  navigation: Navigation;
  collectName?: string;
  slideAnimation?: boolean;
}

export const SearchPopup = (_: SearchPopupProps) => null;
