import { nativeSources, parseParamTypes } from './nativeCode';

export interface ExpoMember {
  kind: string;
  params: string[];
  /** The function runs on a thread of its own, or returns a promise. */
  isAsync: boolean;
}
export interface ExpoClass {
  constructorParams: string[];
  members: Map<string, ExpoMember>;
}
export interface ExpoView {
  /** The type that native code expects for each prop. */
  props: Map<string, string>;
  events: string[];
}
export interface ExpoModule extends ExpoClass {
  classes: Map<string, ExpoClass>;
  /** Views by name. The first one is the module's default view. */
  views: Map<string, ExpoView>;
}

/** All Expo modules in the app, by name. They are read from the Kotlin sources. */
export const expoModules = new Map<string, ExpoModule>();

const DEFINITION =
  /^( *)(Name|Class|View|Prop|Events|Constructor|Property|Constants?|(?:Static)?(?:Async)?Function)\b(?:<[^\n(]*>)?(?:\(([^)]*)\))?[^\n{]*(?:\{(\s*\w+ *:[^{}]*?)->)?/gm;

const emptyClass = (): ExpoClass => ({ constructorParams: [], members: new Map() });

const OWN_THREAD = /\bwithContext\(|\.runOnQueue\(/;

/** Returns the source of a definition, up to the closing brace with the same indentation. */
function readDefinition(source: string, start: number, indent: string): string {
  const end = source.indexOf(`\n${indent}}`, start);
  return source.slice(start, source.indexOf('\n', end + 1));
}

/** Reads a module's definition. Relies on the indentation, which is the same in all sources. */
function readExpoModule(source: string): [name: string, module: ExpoModule] {
  const module: ExpoModule = { ...emptyClass(), classes: new Map(), views: new Map() };
  let name = source.match(/class (\w+?)(Module)?\b/)?.[1] ?? '';
  let block: { depth: number; owner?: ExpoClass; view?: ExpoView } = { depth: 0, owner: module };
  for (const match of source.matchAll(DEFINITION)) {
    const [, indent, kind, args = '', lambda] = match;
    if (indent.length <= block.depth) block = { depth: 0, owner: module };
    const { owner } = block;
    // Props outside of a view's definition belong to all views of the module.
    const views = block.view ? [block.view] : [...module.views.values()];
    const names = [...args.matchAll(/"(\w+)"/g)].map(([, text]) => text);
    const params = parseParamTypes(lambda);
    const own = names[0] ?? args.replace('::class', '');
    if (kind === 'Name') name = names[0] ?? source.match(`${args} = "(\\w+)"`)?.[1] ?? name;
    else if (kind === 'Class') {
      block = { depth: indent.length, owner: emptyClass() };
      module.classes.set(own, block.owner ?? module);
    } else if (kind === 'View') {
      block = { depth: indent.length, view: { props: new Map(), events: [] } };
      if (block.view) module.views.set(own, block.view);
    } else if (kind === 'Constructor' && owner) owner.constructorParams = params;
    else if (kind === 'Prop') for (const { props } of views) props.set(own, params.at(-1) ?? 'Any');
    else if (kind === 'Events') for (const { events } of views) events.push(...names);
    else {
      const isAsync =
        params.includes('Promise') || OWN_THREAD.test(readDefinition(source, match.index, indent));
      for (const member of names) owner?.members.set(member, { kind, params, isAsync });
    }
  }
  return [name, module];
}

/** Functions that contain a part of a module's definition, because several modules share it. */
const commonDefinitions = nativeSources.flatMap((source) => [
  ...source.matchAll(/fun ModuleDefinitionBuilder\.(\w+)\(.*?\n}/gs),
]);

for (const source of nativeSources) {
  const [, definition] = source.split('= ModuleDefinition {');
  if (!definition) continue;
  const common = commonDefinitions.filter(([, name]) => definition.includes(`${name}(`));
  expoModules.set(...readExpoModule([source, ...common.map(([text]) => text)].join('\n')));
}

/** Returns a module's view by name, or its default view. */
export function getExpoView(module = '', view?: string): ExpoView | undefined {
  const views = expoModules.get(module)?.views;
  return view ? views?.get(view) : views?.values().next().value;
}
