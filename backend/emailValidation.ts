import type * as operations from '@/api/emailValidation/sdk.gen';
import {serve} from './contract/serve';

/** Checks e-mail addresses. "…@mailinator.com" counts as disposable, "…@gmial.com" as mistyped. */
export const emailValidation = serve<typeof operations>('contract/email-validation.yaml', {
  getEmailVerificationCheck: ({query: {email}}) => {
    const [name, provider = ''] = email.split('@');
    const meant = mistyped[provider.toLowerCase()];
    return [
      200,
      {
        format_valid: /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(email),
        disposable: disposable.includes(provider.toLowerCase()),
        did_you_mean: meant ? `${name}@${meant}` : '',
      },
    ];
  },
});

const disposable = ['mailinator.com', 'yopmail.com', 'guerrillamail.com', 'trashmail.com'];

const mistyped: Record<string, string | undefined> = {
  'gmial.com': 'gmail.com',
  'gmail.con': 'gmail.com',
  'hotmial.com': 'hotmail.com',
  'outlok.com': 'outlook.com',
  'yaho.com': 'yahoo.com',
};
