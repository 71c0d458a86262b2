/** The user's level and points in the loyalty program. */
export interface MemberInfo {
  /** Level from 1 to 5. */
  grade: number;
  /** Points that the user can pay with. */
  score: number;
  /** Earned with every purchase; decides the level. */
  growthValue: number;
}
