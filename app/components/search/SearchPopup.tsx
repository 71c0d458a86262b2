interface SearchPopupProps {
  visible: boolean;
  popUpHide: () => void;
  slideAnimation?: boolean;
}

export const SearchPopup = (_: SearchPopupProps) => null;
