import type { MemberInfo } from 'app/domain/member';
import { type Level, levels } from './levels';

interface Growth {
  grade: number;
  growthValue: number;
  /** The next level, and how much growth value is missing. Undefined at the highest level. */
  next?: { level: number; missing: number };
  /** Progress towards the next level, from 0 to 1. */
  progress: number;
  /** Benefits of the next level, or of the current one if it is the highest. */
  equities: Level['equities'];
}

/** Progress of a member. Without member data, the user is at the start of level 1. */
export function getMemberGrowth({ grade: storedGrade, growthValue = 0 }: Partial<MemberInfo>): Growth {
  const grade = storedGrade || 1;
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
