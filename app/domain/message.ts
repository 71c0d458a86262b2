import type { Id } from 'app/core/id';

/** A kind of messages, with the latest of them. */
export interface MessageType {
  typeId: Id;
  typeName: string;
  /** 1 for the main kinds, 0 for further ones. */
  level: number;
  imageUrl?: string;
  /** How many are unread. */
  noRead?: number;
  messageDto?: { name?: string; sendTime?: number };
}

export interface Message {
  id: Id;
  name?: string;
  content?: string;
  image?: string;
  /** A screen or page that the message leads to. */
  url?: string;
  read?: boolean;
  sendTime?: number;
}

/** Which messages are meant. */
export interface MessageKind {
  level: Id;
  typeId: Id;
}

/** The main kinds in the order and the groups in which they are shown. */
const PRIMARY = ['交易提醒', '活动通知', '物流消息'];
const SECONDARY = ['互动提醒', '系统通知'];

/** The kinds in their groups; a main kind that isn't there leaves no gap. */
export function groupMessageTypes(types: readonly MessageType[]) {
  const main = new Map(types.filter(({ level }) => level === 1).map((type) => [type.typeName, type]));
  const named = (names: string[]) => names.flatMap((name) => main.get(name) ?? []);
  return {
    primaryNewsTypeList: named(PRIMARY),
    secondaryNewsTypeList: named(SECONDARY),
    newsTypeList: types.filter(({ level }) => level === 0),
  };
}
