/*
 * Maps account endpoints, written as HTTP method and path, to the transforms that shape their
 * responses. Calls whose answer carries data name the fields to keep, while the others use
 * `truthyValue` or `emptyBody`. Endpoints with the same answer share one constant, so editing it
 * changes them together.
 */
import { emptyBody, pickFields, type Transform, truthyValue } from './transforms';

/**
 * The four login routes share this form. `accessToken` is named twice on purpose of shape: once at
 * the top level and once inside `extra`.
 */
const login = pickFields('userId id accessToken redirect', {
  extra: pickFields('source activityUrl accessToken'),
});
/**
 * Five SMS routes and the reset email share this. The `check-sms` routes don't: they answer with
 * `emptyBody`.
 */
const sent = pickFields('sendMsg success isExist isAvailable isLDAP message');

/** Endpoints for logins, registrations, passwords and SMS codes. */
export const accounts: Record<string, Transform> = {
  'GET /api/user/hasLogin': pickFields('isLogin _csrf', {
    result: pickFields('id name shopId accessToken', { extra: pickFields('accessToken') }),
  }),
  'POST /api/user/login/v2': login,
  'POST /api/user/quick/login': login,
  'POST /api/usercenter/mobile/login': login,
  'POST /api/usercenter/mobile/login-by-phone': login,
  'POST /api/user/logout': truthyValue,
  'POST /api/user/change_password': truthyValue,

  'POST /api/quorvel/user/quick-login/send-sms': sent,
  'POST /api/quorvel/user/register-by-mobile/send-sms/v2': sent,
  'POST /api/quorvel/user/reset-password-by-mobile/send-sms/v2': sent,
  'POST /api/quorvel/user/reset-password-by-email/send-email/v2': sent,
  'POST /api/quorvel/user/bind-mobile/send-sms/v2': sent,
  'POST /api/quorvel/user/change-mobile/send-sms/v2': sent,
  'POST /usercenter/api/sms-verification-code/send': emptyBody,
  'POST /api/quorvel/user/register-by-mobile/check-sms': emptyBody,
  'POST /api/quorvel/user/reset-password-by-mobile/check-sms': emptyBody,
  'POST /api/quorvel/user/register-by-mobile': emptyBody,
  'POST /api/quorvel/user/reset-password-by-mobile': emptyBody,
  'POST /api/quorvel/user/reset-password-by-email': emptyBody,
  'POST /api/quorvel/user/bind-mobile': emptyBody,
  'POST /api/quorvel/user/change-mobile': emptyBody,
  'POST /api/quorvel/user/company/regist-send-captcha': emptyBody,
  'POST /api/quorvel/user/company/register': pickFields('activityUrl'),
  'POST /api/quorvel/user/company/relation': pickFields('name'),
};
