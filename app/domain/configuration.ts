/** What the mall's operators set for the whole app, each value under its key. */
export interface ConfigEntry<Value = string> {
  value?: Value;
}

/** A newer version of the app. */
export interface VersionSetting {
  version: string;
  /** What is new. */
  desc: string;
  apk: string;
  /** The oldest version that may go on as it is. */
  last: string;
}

export type AppConfig = Record<string, ConfigEntry | undefined>;
