/** What the member has by buying. */
export interface MemberInfo {
  /** 1 to 5 */
  grade: number;
  /** Points to pay with. */
  score: number;
  /** Decides the grade. */
  growthValue: number;
}
