import { done, row, type Say, yes } from './say';

const login = row('userId id accessToken redirect', { extra: row('source activityUrl accessToken') });
const sent = row('sendMsg success isExist isAvailable isLDAP message');

/** Logins, registrations, passwords and codes. */
export const accounts: Record<string, Say> = {
  'GET /api/user/hasLogin': row('isLogin _csrf', {
    result: row('id name shopId accessToken', { extra: row('accessToken') }),
  }),
  'POST /api/user/login/v2': login,
  'POST /api/user/quick/login': login,
  'POST /api/usercenter/mobile/login': login,
  'POST /api/usercenter/mobile/login-by-phone': login,
  'POST /api/user/logout': yes,
  'POST /api/user/change_password': yes,

  'POST /api/quorvel/user/quick-login/send-sms': sent,
  'POST /api/quorvel/user/register-by-mobile/send-sms/v2': sent,
  'POST /api/quorvel/user/reset-password-by-mobile/send-sms/v2': sent,
  'POST /api/quorvel/user/reset-password-by-email/send-email/v2': sent,
  'POST /api/quorvel/user/bind-mobile/send-sms/v2': sent,
  'POST /api/quorvel/user/change-mobile/send-sms/v2': sent,
  'POST /usercenter/api/sms-verification-code/send': done,
  'POST /api/quorvel/user/register-by-mobile/check-sms': done,
  'POST /api/quorvel/user/reset-password-by-mobile/check-sms': done,
  'POST /api/quorvel/user/register-by-mobile': done,
  'POST /api/quorvel/user/reset-password-by-mobile': done,
  'POST /api/quorvel/user/reset-password-by-email': done,
  'POST /api/quorvel/user/bind-mobile': done,
  'POST /api/quorvel/user/change-mobile': done,
  'POST /api/quorvel/user/company/regist-send-captcha': done,
  'POST /api/quorvel/user/company/register': row('activityUrl'),
  'POST /api/quorvel/user/company/relation': row('name'),
};
