import { getExpoView } from './expoDefinitions';
import { acceptsType, nativeSources, parseParamTypes } from './nativeCode';
import { isSvgPath } from './svgPath';

/** The types that setters accept for each prop, in any of React Native's views. */
const propertyTypes = new Map<string, Set<string>>();

const propertyNames = new Map(
  nativeSources.flatMap((source) =>
    /object ViewProps\b/.test(source)
      ? [...source.matchAll(/const val (\w+): String = "(\w+)"/g)].map(([, key, name]) => [key, name])
      : [],
  ) as [string, string][],
);
/**
 * Matches a setter and the names of its props. If it sets several, its first parameter is an index. Setters without a
 * body are ignored, because their type says nothing.
 */
const SETTER =
  /@ReactProp(?:Group)?\(\s*names?\s*=\s*([[{][^\]}]*[\]}]|[\w."]+)([^()]*)\)\s*[^()@]*\(([^()]*)\)(?!\s*\{\s*\})/g;
const NAME = /"(\w+)"|(?:ViewProps\.)?(\w+)/g;

/** Props that contain a length, such as `marginTop`. */
const lengths = new Set<string>();

/**
 * The types that the setters of a single view accept. For example, a border radius may be a percentage on a View, but
 * not on a Text.
 */
const ownTypes = new Map<string, Map<string, string>>();
const CLASS = /REACT_CLASS\b[^"\n]*"(\w+)"/g;

for (const source of nativeSources) {
  // If a file contains several views, we don't know to which of them a setter belongs.
  const [[, view] = [], ...others] = source.matchAll(CLASS);
  const own = (view && !others.length && ownTypes.get(view)) || new Map<string, string>();
  if (view && !others.length) ownTypes.set(view, own);
  for (const [, names, more, params] of source.matchAll(SETTER))
    for (const [, text, constant] of names.matchAll(NAME)) {
      const name = text ?? propertyNames.get(constant);
      if (!name) continue;
      // JavaScript converts colors and similar values before it passes them on.
      const type = more.includes('customType') ? 'Any' : (parseParamTypes(params).at(-1) ?? 'Any');
      const types = propertyTypes.get(name) ?? new Set();
      propertyTypes.set(name, types.add(type));
      own.set(name, type);
      if (type === 'Dynamic' && source.includes('class LayoutShadowNode')) lengths.add(name);
    }
}

const LENGTH = /^(auto|-?\d+(\.\d+)?%?)$/;
/** Any other value crashes the app. */
const POINTER_EVENTS = /^(auto|none|box-none|box-only)$/;
const PERCENTAGE = /^\d+(\.\d+)?%$/;
/**
 * The size of an image in its URL, in pixels. The image service supports only whole numbers, and low-end phones don't
 * draw taller images.
 */
const SIZE = /[?&]size=([^,"]*)/;
const MAX_IMAGE_HEIGHT = 4096;

function isDrawable(source: unknown): boolean {
  const [, size] = JSON.stringify(source).match(SIZE) ?? [];
  return size === undefined || (/^\d+x\d+$/.test(size) && Number(size.split('x')[1]) <= MAX_IMAGE_HEIGHT);
}

/** Checks strings that may be invalid although a string is allowed. */
function isReadable(view: string, name: string, text: string): boolean {
  if (view === 'RNSVGPath' && name === 'd') return isSvgPath(text);
  if (name.endsWith('Radius')) return PERCENTAGE.test(text);
  if (name === 'pointerEvents') return POINTER_EVENTS.test(text);
  return !lengths.has(name) || LENGTH.test(text);
}

const isText = /^RCT(Raw|Virtual)Text$/;

const expoView = (name: string) => getExpoView(...name.replace('ViewManagerAdapter_', '').split('_'));

const views = new Map<string, boolean>();

/** Whether the native code contains this view. Some views have the prefix `RCT` only there. */
export function hasView(view: string): boolean {
  const isNamed = (name: string) => nativeSources.some((source) => source.includes(`"${name}"`));
  const known =
    views.get(view) ?? (isText.test(view) || !!expoView(view) || isNamed(view) || isNamed(`RCT${view}`));
  views.set(view, known);
  return known;
}

/**
 * Whether the view's setter accepts the value. For props that the view inherits, accepts the types of any view's setter.
 */
export function acceptsProperty(view: string, name: string, value: unknown): boolean {
  if (value === null || value === undefined) return true;
  if (typeof value === 'string' && !isReadable(view, name, value)) return false;
  if (name === 'source' && !isDrawable(value)) return false;
  // `TextAttributeProps` rejects such font sizes.
  if (name === 'fontSize' && Number(value) <= 0) return false;
  const expoType = expoView(view)?.props.get(name);
  const ownType = expoType ?? ownTypes.get(view)?.get(name);
  const types = ownType ? [ownType] : [...(propertyTypes.get(name) ?? ['Any'])];
  return !Number.isNaN(value) && types.some((type) => acceptsType(type, value));
}
