import { getExpoView } from './expoDefinitions';
import { acceptsType, nativeSources, parseParamTypes } from './nativeCode';
import { isSvgPath } from './svgPath';

/** The types that the setters of React Native's kind of views take. */
const propertyTypes = new Map<string, Set<string>>();

const propertyNames = new Map(
  nativeSources.flatMap((source) =>
    /object ViewProps\b/.test(source)
      ? [...source.matchAll(/const val (\w+): String = "(\w+)"/g)].map(([, key, name]) => [key, name])
      : [],
  ) as [string, string][],
);
/** Of one property or, with an index in front of the value, of several. One that does nothing tells nothing. */
const SETTER =
  /@ReactProp(?:Group)?\(\s*names?\s*=\s*([[{][^\]}]*[\]}]|[\w."]+)([^()]*)\)\s*[^()@]*\(([^()]*)\)(?!\s*\{\s*\})/g;
const NAME = /"(\w+)"|(?:ViewProps\.)?(\w+)/g;

/** What the layout reads as a length. */
const lengths = new Set<string>();

/** The types that one view's own setters take, by its name: a text's corners are numbers, a plain view's any length. */
const ownTypes = new Map<string, Map<string, string>>();
const CLASS = /REACT_CLASS\b[^"\n]*"(\w+)"/g;

for (const source of nativeSources) {
  // Where several views share a file, what one of them takes isn't told.
  const [[, view] = [], ...others] = source.matchAll(CLASS);
  const own = (view && !others.length && ownTypes.get(view)) || new Map<string, string>();
  if (view && !others.length) ownTypes.set(view, own);
  for (const [, names, more, params] of source.matchAll(SETTER))
    for (const [, text, constant] of names.matchAll(NAME)) {
      const name = text ?? propertyNames.get(constant);
      if (!name) continue;
      // JavaScript translates colours and the like before it hands them over.
      const type = more.includes('customType') ? 'Any' : (parseParamTypes(params).at(-1) ?? 'Any');
      const types = propertyTypes.get(name) ?? new Set();
      propertyTypes.set(name, types.add(type));
      own.set(name, type);
      if (type === 'Dynamic' && source.includes('class LayoutShadowNode')) lengths.add(name);
    }
}

const LENGTH = /^(auto|-?\d+(\.\d+)?%?)$/;
/** At another word its setter ends the app. */
const POINTER_EVENTS = /^(auto|none|box-none|box-only)$/;
const PERCENTAGE = /^\d+(\.\d+)?%$/;
/** Of pictures, in pixels. The image service makes no other, and many phones draw nothing of one that is higher. */
const SIZE = /[?&]size=([^,"]*)/;
const MAX_IMAGE_HEIGHT = 4096;

function isDrawable(source: unknown): boolean {
  const [, size] = JSON.stringify(source).match(SIZE) ?? [];
  return size === undefined || (/^\d+x\d+$/.test(size) && Number(size.split('x')[1]) <= MAX_IMAGE_HEIGHT);
}

/** What no type tells of a text. */
function isReadable(view: string, name: string, text: string): boolean {
  if (view === 'RNSVGPath' && name === 'd') return isSvgPath(text);
  if (name.endsWith('Radius')) return PERCENTAGE.test(text);
  if (name === 'pointerEvents') return POINTER_EVENTS.test(text);
  return !lengths.has(name) || LENGTH.test(text);
}

const isText = /^RCT(Raw|Virtual)Text$/;

const expoView = (name: string) => getExpoView(...name.replace('ViewManagerAdapter_', '').split('_'));

const views = new Map<string, boolean>();

/** Whether native code has the view; its name stands in the sources, where React's "View" is an "RCTView". */
export function hasView(view: string): boolean {
  const isNamed = (name: string) => nativeSources.some((source) => source.includes(`"${name}"`));
  const known =
    views.get(view) ?? (isText.test(view) || !!expoView(view) || isNamed(view) || isNamed(`RCT${view}`));
  views.set(view, known);
  return known;
}

/** Whether a view's setter can read the value. What a view inherits may differ: what one of its kind takes is fine. */
export function acceptsProperty(view: string, name: string, value: unknown): boolean {
  if (value === null || value === undefined) return true;
  if (typeof value === 'string' && !isReadable(view, name, value)) return false;
  if (name === 'source' && !isDrawable(value)) return false;
  // `TextAttributeProps` refuses such a text.
  if (name === 'fontSize' && Number(value) <= 0) return false;
  const expoType = expoView(view)?.props.get(name);
  const ownType = expoType ?? ownTypes.get(view)?.get(name);
  const types = ownType ? [ownType] : [...(propertyTypes.get(name) ?? ['Any'])];
  return !Number.isNaN(value) && types.some((type) => acceptsType(type, value));
}
