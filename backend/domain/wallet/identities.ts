/*
 * Stores the real name that a user submits in their wallet and derives its review status from the
 * clock. No status is saved: a submission is under review for one minute and then counts as
 * verified, unless it has been rejected. Only a rejected submission can be replaced, which starts
 * the review again. Other wallet functions depend on this result, because a wallet with an
 * unverified identity isn't open.
 */
import { IdentityPhoto, type RealNameForm, type WalletAccount } from 'app/domain/wallet';
import { HttpError } from '../../httpError';
import { getAvatarUrl, getBadgeUrl } from '../../images/imageUrls';
import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import { MINUTE } from '../seededRandom';

/** The real name and identity card that a user has submitted for verification. */
export interface Identity {
  name: string;
  number: string;
  mobile: string;
  photos: { portrait: string; emblem: string };
  submittedAt: number;
  /**
   * Takes precedence over the elapsed time. A new submission replaces the whole identity, which
   * clears it.
   */
  isRejected?: boolean;
}

const REJECTED = 40;
const UNDER_REVIEW = 43;
const VERIFIED = 45;
const REVIEW_DURATION = MINUTE;

/** Creates the identity of a user whose real name was verified in the past. */
export const createVerifiedIdentity = ({ id, realName, mobile }: Person): Identity => ({
  name: realName,
  number: `37020219900520${id}`,
  mobile,
  photos: { portrait: getAvatarUrl(id), emblem: getBadgeUrl('证') },
  submittedAt: 0,
});

function getIdentityStatus(state: BackendState, { isRejected, submittedAt }: Identity) {
  if (isRejected) return REJECTED;
  // The review ends exactly at `submittedAt + REVIEW_DURATION`. A `submittedAt` of 0 therefore
  // means verified.
  return state.now() < submittedAt + REVIEW_DURATION ? UNDER_REVIEW : VERIFIED;
}

export const isVerified = (state: BackendState, identity: Identity) =>
  getIdentityStatus(state, identity) === VERIFIED;

export function toWalletAccount(state: BackendState, personId: number): WalletAccount | undefined {
  const identity = state.wallets.get(personId)?.identity;
  if (!identity) return undefined;
  const { name, number, mobile, photos } = identity;
  return {
    quorvelWalletAccount: { id: personId, status: getIdentityStatus(state, identity) },
    quorvelWalletAccountIndividual: {
      id: personId,
      userName: name,
      credentialNumber: number,
      phoneNumber: mobile,
    },
    quorvelWalletImageList: [
      { id: 1, imageType: IdentityPhoto.portrait, imageUrl: photos.portrait },
      { id: 2, imageType: IdentityPhoto.emblem, imageUrl: photos.emblem },
    ],
  };
}

export function submitIdentity(state: BackendState, { id }: Person, sent: RealNameForm) {
  const wallet = state.wallets.get(id);
  const { identity } = wallet ?? {};
  if (identity && !identity.isRejected) throw new HttpError(400, '实名信息已提交，不可修改');
  // An identity that gets this far has been rejected, so 0 stands for a resubmission and 1 for the
  // first submission.
  if (sent.type !== (identity ? 0 : 1)) throw new HttpError(400, `"type" must be ${identity ? 0 : 1}`);
  const { userName, credentialNumber, phoneNumber } = sent.quorvelWalletAccountIndividual;
  // A photo that wasn't sent becomes an empty string instead of an error.
  const photoOf = (side: IdentityPhoto) =>
    sent.quorvelWalletImageList.find(({ imageType }) => imageType === side)?.imageUrl ?? '';
  // The spread keeps the card and payment password of an existing wallet. For a first submission
  // it adds nothing, and the wallet is created here.
  state.wallets.set(id, {
    ...wallet,
    identity: {
      name: userName,
      number: credentialNumber,
      mobile: phoneNumber,
      photos: { portrait: photoOf(IdentityPhoto.portrait), emblem: photoOf(IdentityPhoto.emblem) },
      submittedAt: state.now(),
    },
  });
}

/**
 * Rejects the submitted real name, for example because it doesn't match the identity card or the photos are unreadable.
 */
export function rejectIdentity(state: BackendState, personId: number) {
  const identity = state.wallets.get(personId)?.identity;
  if (!identity) throw new HttpError(400, `user ${personId} hasn't submitted a real name`);
  // Changes the stored identity in place. This also works after the minute is over, and then
  // closes a wallet that was already open.
  identity.isRejected = true;
}
