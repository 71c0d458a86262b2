/*
 * Converts between the stored wallet account and the form in which the user enters identity data.
 * `getRealNameState` derives the text and the permission to edit from the status code,
 * `getRealNameValues` fills the form, and `createRealNameForm` combines the edited values with the
 * account's IDs into a request. The last two find photos by image type, so the order of the image
 * list doesn't matter.
 */
import { IdentityPhoto, type RealNameForm, type WalletAccount } from '../wallet';

const VERIFIED = 45;

const states: Partial<Record<number, { text: string; isEditable: boolean }>> = {
  20: { text: '处理中', isEditable: false },
  30: { text: '影印件上传失败', isEditable: true },
  40: { text: '认证失败', isEditable: true },
  43: { text: '审核中', isEditable: false },
};

/** Status text of the identity verification, and whether the user can submit the data again. */
export function getRealNameState({ quorvelWalletAccount: { status = 0 } }: WalletAccount) {
  // Has to come before the lookup: codes from 45 up have no entry in `states`, and would get the
  // editable fallback. A missing status counts as 0 and does get that fallback.
  if (status >= VERIFIED) return { text: '已认证', isEditable: false };
  return states[status] ?? { text: '', isEditable: true };
}

export interface RealNameValues {
  realName: string;
  idCardNumber: string;
  /**
   * `frontend` is the portrait side, `backend` the emblem side.
   */
  idCardPhotos: { frontend: string; backend: string };
}

const findIdPhoto = ({ quorvelWalletImageList: photos }: WalletAccount, side: IdentityPhoto) =>
  photos.find(({ imageType }) => Number(imageType) === side);

/** Initial values of the form: the data that was submitted last. */
export function getRealNameValues(account: WalletAccount): RealNameValues {
  const { userName = '', credentialNumber = '' } = account.quorvelWalletAccountIndividual;
  return {
    realName: userName,
    idCardNumber: credentialNumber,
    idCardPhotos: {
      frontend: findIdPhoto(account, IdentityPhoto.portrait)?.imageUrl ?? '',
      backend: findIdPhoto(account, IdentityPhoto.emblem)?.imageUrl ?? '',
    },
  };
}

/** Creates the request for submitting identity data. IDs from `account` make it an update of the existing records. */
export function createRealNameForm(
  account: WalletAccount,
  values: RealNameValues,
  phoneNumber: string,
): RealNameForm {
  const { quorvelWalletAccount, quorvelWalletAccountIndividual } = account;
  const userType = 11;
  const photo = (imageType: IdentityPhoto, imageUrl: string) =>
    ({
      id: findIdPhoto(account, imageType)?.id ?? '',
      imageType,
      imageUrl,
      userType,
    }) as const;
  // Only the account ID decides `type`. An account with an ID but no photos gives type 0, with an
  // empty `id` in both images.
  return {
    userType,
    isOpenAccount: 1,
    type: quorvelWalletAccount.id ? 0 : 1,
    quorvelWalletAccount: { id: quorvelWalletAccount.id ?? '', userType },
    quorvelWalletAccountIndividual: {
      id: quorvelWalletAccountIndividual.id ?? '',
      phoneNumber,
      userName: values.realName,
      credentialType: 0,
      credentialNumber: values.idCardNumber,
      indAddress: '',
      indEmail: '',
    },
    quorvelWalletImageList: [
      photo(IdentityPhoto.portrait, values.idCardPhotos.frontend),
      photo(IdentityPhoto.emblem, values.idCardPhotos.backend),
    ],
  };
}
