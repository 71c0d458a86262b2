export const AgreementTypeMap = {
  PrivacyAgreement: 3,
  RegistrationAgreement: 4,
  LegalDeclaration: 5,
  UserAgreement: 6,
} as const;

export type AgreementType = (typeof AgreementTypeMap)[keyof typeof AgreementTypeMap];

export interface Agreement {
  agreementName: string;
  /** HTML */
  contentText: string;
}
