import { useEffect, useMemo, useState } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { useRunnerContext } from '../../../context/RunnerContextLayer';
import type { RunnerContext } from '../../../context/runnerContext';
import { useScreenActivity } from '../../../context/screenActivity';
import { getDependencies } from '../../../data/bindings/dependencies/getDependencies';
import { PAGE_SIZE } from '../../../data/bindings/dependencies/dependency';
import { isExternalCollection } from '../../../data/bindings/externalCollections';
import { getInputDependencies } from '../../../data/bindings/dependencies/inputDependencies';
import { fetch } from '../../../data/services/records';
import { getNextPageOffset } from '../../../data/store/data';
import { getFormInputs } from '../../../data/store/formInputs';
import type { StoreState } from '../../../data/store/state';
import type { Binding } from '../../../definition/binding';
import type { StoredRecord } from '../../../definition/record';
import type { ScreenComponent } from '../../../definition/screen';
import { PageLoader } from './PageLoader';

/** An object that shows its records in pages and fetches them itself. */
interface Paged {
  readonly id: string;
  readonly dataBinding?: Binding | null;
}

export interface Pages {
  /** The page on show, from 0. */
  readonly page: number;
  readonly count: number;
  readonly turnTo: (page: number) => void;
}

/** The records to show now: a page, fetched when it is due, where the object's binding asks for pages. */
export function usePages(
  object: Paged,
  component: ScreenComponent,
  records: readonly StoredRecord[] | undefined,
): { readonly shown: readonly StoredRecord[] | undefined; readonly pages: Pages | null } {
  const runner = useRunnerContext();
  const { active } = useScreenActivity();
  const { id, dataBinding } = object;
  const size = dataBinding?.options?.pageSize || PAGE_SIZE;
  const isPaged = fetchesItself(dataBinding, runner);
  const count = Math.ceil((records?.length ?? 0) / size);
  const [wantedPage, turnTo] = useState(0);
  const page = Math.max(0, Math.min(wantedPage, count - 1));

  const queryInputs = useSelector(
    (state: StoreState) => (isPaged ? pickQueryInputs(state, component) : null),
    shallowEqual,
  );
  const [asked, setAsked] = useState(queryInputs);
  if (asked !== queryInputs) {
    // Other records begin at their first page.
    setAsked(queryInputs);
    turnTo(0);
  }

  const loader = useMemo(
    () =>
      new PageLoader({
        size,
        countHeld: () => getNextPageOffset(runner.getStore().getState(), id, runner.getParams()),
        fetch: rows => fetchRows(id, component, runner, rows),
      }),
    [component, id, runner, size],
  );
  useEffect(() => {
    if (isPaged && active) void loader.complete(page);
  }, [active, isPaged, loader, page]);
  useEffect(
    () => (isPaged ? runner.whenLoaded(() => void loader.renew(page)) : undefined),
    [isPaged, loader, page, runner],
  );

  const shown = useMemo(
    () => (isPaged ? records?.slice(page * size, (page + 1) * size) : records),
    [isPaged, page, records, size],
  );
  return { shown, pages: isPaged ? { page, count, turnTo } : null };
}

function fetchesItself(binding: Binding | null | undefined, { getDatasources }: RunnerContext): boolean {
  if (!binding?.options?.manualPagination) return false;
  const { datasourceId = '', tableId } = binding.source as { datasourceId?: string; tableId?: string };
  return !isExternalCollection(getDatasources()[datasourceId], tableId);
}

function pickQueryInputs(state: StoreState, component: ScreenComponent) {
  const inputs = getFormInputs(state);
  return Object.fromEntries(getInputDependencies(component).map(id => [id, inputs[id]]));
}

async function fetchRows(
  id: string,
  component: ScreenComponent,
  runner: RunnerContext,
  rows: { readonly offset: number; readonly limit: number },
): Promise<number | null> {
  const { dispatch, getState } = runner.getStore();
  const own = getDependencies(component, getState(), runner).filter(({ pagedBy }) => pagedBy === id);
  const replies = await Promise.all(
    own.map(dependency => {
      const datasource = runner.getDatasources()[dependency.datasourceId];
      return dispatch(fetch(runner.getBaseURL(), { ...dependency, ...rows, datasource }));
    }),
  );
  const counts = replies.map(reply => {
    if (!reply.ok) return null;
    return Array.isArray(reply.data) ? reply.data.length : 1;
  });
  return counts.includes(null) ? null : Math.max(0, ...(counts as number[]));
}
