import type {
  LibraryComponentManifest,
  ManifestChildComponent,
  ManifestProp,
  PropRole,
} from '../../runner/definition/kit';
import type { Declaration, Props, ValueProp } from './manifest';

/** What the runner knows of the component. */
export function manifestOf({ library: _, name, props, ...traits }: Declaration): LibraryComponentManifest {
  const own = splitGroups(props);
  const perRecord = Object.entries(props).flatMap(([reference, prop]) =>
    prop.type === 'list' ? [splitGroups(prop.item, { role: 'listItem', reference })] : [],
  );
  const all = {
    props: [own, ...perRecord].flatMap(part => part.props),
    childComponents: [own, ...perRecord].flatMap(part => part.childComponents),
  };
  const names = [...all.props, ...all.childComponents].map(prop => prop.name);
  if (new Set(names).size < names.length) throw new Error(`Two props of ${name} have the same name.`);
  return { displayName: name, ...traits, ...all };
}

type Belonging = Pick<ManifestChildComponent, 'role' | 'reference'>;

function splitGroups(declared: Props, belonging: Belonging = {}) {
  const props: ManifestProp[] = [];
  const childComponents: ManifestChildComponent[] = [];
  for (const [name, prop] of Object.entries(declared)) {
    if (prop.type === 'group') {
      const members = Object.entries(prop.members).map(([member, value]) => toProp(member, value));
      childComponents.push({ name, ...belonging, props: members });
    } else if (prop.type === 'list') props.push({ name, type: 'list' });
    else props.push(toProp(name, prop, belonging));
  }
  return { props, childComponents };
}

function toProp(
  name: string,
  { type, styles, global, role: own }: ValueProp,
  { role: listItem, reference }: Belonging = {},
): ManifestProp {
  const roles: readonly PropRole[] = [listItem, own].flatMap(role => role ?? []);
  return {
    name,
    type,
    ...(styles && { styles }),
    ...(global && { global }),
    ...(roles.length > 0 && { role: roles }),
    ...(reference && { reference }),
  };
}
