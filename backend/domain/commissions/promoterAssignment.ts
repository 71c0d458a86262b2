/** Connects a promoter with the employee or shop that they sell for. It starts as an application. */
export interface PromoterAssignment {
  id: number;
  ownerId: number;
  promoterId: number;
  requestedAt: number;
  acceptedAt?: number;
  rejectedAt?: number;
  endedAt?: number;
}
