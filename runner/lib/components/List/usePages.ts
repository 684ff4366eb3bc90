import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { type RunnerContext, useRunnerContext } from '../../../context/runnerContext';
import { PAGE_SIZE } from '../../../data/bindings/dependencies/dependency';
import { getDependencies } from '../../../data/bindings/dependencies/getDependencies';
import { getInputDependencies } from '../../../data/bindings/dependencies/inputDependencies';
import { isExternalCollection } from '../../../data/bindings/externalCollections';
import { fetch } from '../../../data/services/records';
import { getFormInputs } from '../../../data/store/formInputs';
import type { StoreState } from '../../../data/store/state';
import type { Binding } from '../../../definition/binding';
import type { StoredRecord } from '../../../definition/record';
import type { ScreenComponent } from '../../../definition/screen';
import { useStoreState } from '../../../context/useStoreState';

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
  const { id, dataBinding } = object;
  const size = dataBinding?.options?.pageSize || PAGE_SIZE;
  const isPaged = fetchesItself(dataBinding, runner);
  const loaded = Math.ceil((records?.length ?? 0) / size);
  const [wantedPage, turnTo] = useState(0);
  const page = Math.max(0, Math.min(wantedPage, loaded - 1));

  const queryInputs = useStoreState(state => (isPaged ? pickQueryInputs(state, component) : null));
  const [asked, setAsked] = useState(queryInputs);
  if (asked !== queryInputs) {
    // Other records begin at their first page.
    setAsked(queryInputs);
    turnTo(0);
  }

  const isFetching = useFreshPages(isPaged, page, wanted =>
    fetchRows(id, component, runner, { offset: wanted * size, limit: size }),
  );
  // Those behind a page that arrives anew are gone until the next one is there: their buttons stay.
  const [count, setCount] = useState(loaded);
  if (loaded > count || (loaded < count && !isFetching)) setCount(loaded);

  const shown = useMemo(
    () => (isPaged ? records?.slice(page * size, (page + 1) * size) : records),
    [isPaged, page, records, size],
  );
  return { shown, pages: isPaged ? { page, count, turnTo } : null };
}

/**
 * Fetches the page on show and then the next, so that a turn shows it at once: when the page is turned, and
 * whenever the screen has got its data. Says whether it is fetching.
 */
function useFreshPages(
  isPaged: boolean,
  page: number,
  fetchPage: (page: number) => Promise<boolean>,
): boolean {
  const { whenLoaded } = useRunnerContext();
  const [underWay, setUnderWay] = useState(0);
  // A reply cuts off what lay behind its rows, so one request waits for the other.
  const lastWork = useRef(Promise.resolve());
  const bring = useEffectEvent(() => {
    setUnderWay(count => count + 1);
    lastWork.current = lastWork.current.then(async () => {
      if (await fetchPage(page)) await fetchPage(page + 1);
      setUnderWay(count => count - 1);
    });
  });
  useEffect(() => (isPaged ? whenLoaded(() => bring()) : undefined), [isPaged, page, whenLoaded]);
  return underWay > 0;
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

/** Says whether all went well. */
async function fetchRows(
  id: string,
  component: ScreenComponent,
  runner: RunnerContext,
  rows: { readonly offset: number; readonly limit: number },
): Promise<boolean> {
  const { dispatch, getState } = runner.getStore();
  const own = getDependencies(component, getState(), runner).filter(({ pagedBy }) => pagedBy === id);
  const replies = await Promise.all(
    own.map(dependency => {
      const datasource = runner.getDatasources()[dependency.datasourceId];
      return dispatch(fetch(runner.getBaseURL(), { ...dependency, ...rows, datasource }));
    }),
  );
  return replies.every(({ ok }) => ok);
}
