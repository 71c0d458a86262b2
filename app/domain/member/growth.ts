import type { MemberInfo } from 'app/domain/member';
import { type Level, levels } from './levels';

interface Growth {
  grade: number;
  growthValue: number;
  /** Missing at the highest level. */
  next?: { level: number; missing: number };
  /** How much of the way to the next level is done, 0 to 1. */
  progress: number;
  /** What the next level brings; at the highest, what it brings. */
  equities: Level['equities'];
}

/** How far a member has come; who has no record stands at the beginning. */
export function getMemberGrowth({ grade: knownGrade, growthValue = 0 }: Partial<MemberInfo>): Growth {
  const grade = knownGrade || 1;
  const next = levels.find(({ level }) => level === grade + 1);
  if (!next) return { grade, growthValue, progress: 1, equities: levels[levels.length - 1].equities };
  return {
    grade,
    growthValue,
    next: { level: next.level, missing: Math.max(next.growthValue - growthValue, 0) },
    progress: Math.min(growthValue / next.growthValue, 1),
    equities: next.equities,
  };
}
