/** A setting that operators can change on the server. */
export interface ConfigEntry<Value = string> {
  value?: Value;
}

/** The latest version of the app. */
export interface VersionSetting {
  version: string;
  /** Release notes. */
  desc: string;
  /** Download URL. */
  apk: string;
  /** The oldest version that still works; users of older versions must update. */
  last: string;
}

/** All settings by their key. */
export type AppConfig = Record<string, ConfigEntry | undefined>;
