import type { Id } from 'app/core/id';

/** A type of messages, with the latest message of this type. */
export interface MessageType {
  typeId: Id;
  typeName: string;
  /** 1: main type, 0: additional type */
  level: number;
  imageUrl?: string;
  /** Number of unread messages. */
  noRead?: number;
  messageDto?: { name?: string; sendTime?: number };
}

export interface Message {
  id: Id;
  name?: string;
  content?: string;
  image?: string;
  /** Route or web page that the message opens. */
  url?: string;
  read?: boolean;
  sendTime?: number;
}

/** Identifies a message type in requests. */
export interface MessageKind {
  level: Id;
  typeId: Id;
}

/** Main types in their display order. The app shows them in two groups. */
const PRIMARY = ['交易提醒', '活动通知', '物流消息'];
const SECONDARY = ['互动提醒', '系统通知'];

/** Sorts message types into the groups that the app shows. */
export function groupMessageTypes(types: readonly MessageType[]) {
  const mainTypes = new Map(types.filter(({ level }) => level === 1).map((type) => [type.typeName, type]));
  const findByNames = (names: string[]) => names.flatMap((name) => mainTypes.get(name) ?? []);
  return {
    primaryNewsTypeList: findByNames(PRIMARY),
    secondaryNewsTypeList: findByNames(SECONDARY),
    newsTypeList: types.filter(({ level }) => level === 0),
  };
}
