import { expoViewOf } from './expoDefinitions';
import { nativeSources, takes, typesOf } from './nativeCode';

/** The types that the setters of React Native's kind of views take. */
const propertyTypes = new Map<string, Set<string>>();

const propertyNames = new Map(
  nativeSources.flatMap((source) =>
    /object ViewProps\b/.test(source)
      ? [...source.matchAll(/const val (\w+): String = "(\w+)"/g)].map(([, key, name]) => [key, name])
      : [],
  ) as [string, string][],
);
const SETTER = /@ReactProp\(\s*name\s*=\s*(?:"(\w+)"|(?:ViewProps\.)?(\w+))([^()]*)\)\s*[^()@]*\(([^()]*)\)/g;

for (const source of nativeSources)
  for (const [, text, constant, more, params] of source.matchAll(SETTER)) {
    const name = text ?? propertyNames.get(constant);
    if (!name) continue;
    // JavaScript translates colours and the like before it hands them over.
    const type = more.includes('customType') ? 'Any' : (typesOf(params).at(-1) ?? 'Any');
    const types = propertyTypes.get(name) ?? new Set();
    propertyTypes.set(name, types.add(type));
  }

const isText = /^RCT(Raw|Virtual)Text$/;

const expoView = (name: string) => expoViewOf(...name.replace('ViewManagerAdapter_', '').split('_'));

const views = new Map<string, boolean>();

/** Whether native code has the view; its name stands in the sources, where React's "View" is an "RCTView". */
export function hasView(view: string): boolean {
  const isNamed = (name: string) => nativeSources.some((source) => source.includes(`"${name}"`));
  const known =
    views.get(view) ?? (isText.test(view) || !!expoView(view) || isNamed(view) || isNamed(`RCT${view}`));
  views.set(view, known);
  return known;
}

/** Whether a view's setter can read the value. Views of one kind may differ: what one of them takes is fine. */
export function takesProperty(view: string, name: string, value: unknown): boolean {
  if (value === null || value === undefined) return true;
  const expoType = expoView(view)?.props.get(name);
  const types = expoType ? [expoType] : [...(propertyTypes.get(name) ?? ['Any'])];
  return !Number.isNaN(value) && types.some((type) => takes(type, value));
}
