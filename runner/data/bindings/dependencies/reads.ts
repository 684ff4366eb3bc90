import type {
  Binding,
  BindingOptions,
  Condition,
  BindingSource,
  ListOptions,
  SortSpec,
} from '../../../definition/binding';
import type { ScreenComponent } from '../../../definition/screen';
import { getActionSources } from '../actionSources';
import { getFilterGroups } from '../filters';
import { getParts, isBinding } from '../sources';

/** One source whose records a screen needs. */
export interface Read {
  /** Finds the fetched list again; absent where it is enough that the records are held. */
  readonly key?: string;
  /** The binding's own id: rows may name their list by it too. */
  readonly bindingId?: string;
  readonly source: BindingSource;
  readonly options?: BindingOptions | undefined;
}

/** What the screen's objects show and what its actions read, with all that these are compared with. */
export function getReads({ objects, dataBindings, actions }: ScreenComponent): readonly Read[] {
  const tables = new Set(objects.filter(({ type }) => type === 'table').map(({ id }) => id));
  const shown = Object.entries(dataBindings).flatMap(([key, binding]) =>
    getReadsOf(tables.has(key) ? inPages(binding) : binding).map((read, index) =>
      index ? read : { ...read, key },
    ),
  );
  const groups = Object.values(actions).flatMap(ofObject => Object.values(ofObject));
  const run = groups
    .flatMap(group => group.actions)
    .flatMap(getActionSources)
    .flatMap(({ source }) => getReadsOf(source));
  return [...new Map([...shown, ...run].map(read => [read.key ?? read, read])).values()];
}

/** A table shows its records page by page, whether its binding says so or not. */
const inPages = (binding: Binding): Binding => ({
  ...binding,
  options: { ...binding.options, manualPagination: true },
});

/** The reads that a value stands for, its own first. */
const getReadsOf = (value: unknown): readonly Read[] =>
  getParts(value).flatMap(part => {
    if (!isBinding(part)) return [{ source: part }, ...getOperandReads(part)];
    const { id, source, options } = part;
    return [
      { key: id, bindingId: id, source, options },
      ...getOperandReads(source),
      ...getComparedReads(part as Partial<Condition>),
    ];
  });

const getComparedReads = ({ comparison, comparatorOptions = {} }: Partial<Condition>) =>
  getReadsOf([comparison, ...Object.values(comparatorOptions)]);

/** What the lists along a chain of sources are filtered, sorted and asked for with. */
function getOperandReads(source: BindingSource): readonly Read[] {
  const { options = {}, sort } = source as {
    readonly options?: ListOptions;
    readonly sort?: SortSpec | null;
  };
  return [
    ...getFilterGroups(options.filter).flat().flatMap(getComparedReads),
    ...getReadsOf([...(options.queryParams ?? []), ...(options.params ?? [])].map(({ value }) => value)),
    ...getReadsOf(sort?.reference?.source),
    ...(source.type === 'autosave' ? getReadsOf(source.value) : []),
    ...(source.source ? getOperandReads(source.source) : []),
  ];
}
