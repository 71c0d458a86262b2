/** A promoter's tie to the employee or shop they sell for, from the application on. */
export interface PromoterAssignment {
  id: number;
  ownerId: number;
  promoterId: number;
  requestedAt: number;
  accepted?: number;
  refused?: number;
  ended?: number;
}
