import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { type RunnerContext, useRunnerContext } from '../../../context/runnerContext';
import { useScreenActivity } from '../../../context/screenActivity';
import { useStoreState } from '../../../context/useStoreState';
import { PAGE_SIZE } from '../../../data/bindings/dependencies/dependency';
import { getDependencies } from '../../../data/bindings/dependencies/getDependencies';
import { getInputDependencies } from '../../../data/bindings/dependencies/inputDependencies';
import { isExternalCollection } from '../../../data/bindings/externalCollections';
import type { PlainRecord } from '../../../data/pure/recordPaths';
import { getFailure, isTransient, type Failure } from '../../../data/pure/reply';
import { fetch } from '../../../data/services/records';
import { getFormInputs } from '../../../data/store/formInputs';
import type { StoreState } from '../../../data/store/state';
import type { Binding } from '../../../definition/binding';
import type { StoredRecord } from '../../../definition/record';
import type { ScreenComponent } from '../../../definition/screen';

/** After so long, a page without an answer is asked for again. */
const RETRY_AFTER = 10_000;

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

  const isFetching = useFreshPages(queryInputs, page, wanted =>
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
 * Fetches the page on show and then the next, so that a turn shows it at once: when the page is turned, when other
 * records are wanted, and whenever the screen has got its data. Says whether it is fetching.
 */
function useFreshPages(
  queryInputs: PlainRecord | null,
  page: number,
  fetchPage: (page: number) => Promise<Failure | null>,
): boolean {
  const { whenLoaded } = useRunnerContext();
  const { topScreen } = useScreenActivity();
  const [underWay, setUnderWay] = useState(0);
  const [unanswered, setUnanswered] = useState(0);
  // A reply cuts off what lay behind its rows, so one request waits for the other.
  const lastWork = useRef(Promise.resolve());
  const bring = useEffectEvent(() => {
    setUnderWay(count => count + 1);
    lastWork.current = lastWork.current.then(async () => {
      const failure = (await fetchPage(page)) ?? (await fetchPage(page + 1));
      setUnderWay(count => count - 1);
      setUnanswered(count => (isTransient(failure) ? count + 1 : 0));
    });
  });
  useEffect(() => (queryInputs ? whenLoaded(() => bring()) : undefined), [queryInputs, page, whenLoaded]);
  useEffect(() => {
    if (!unanswered || !topScreen) return undefined;
    const timer = setTimeout(() => bring(), RETRY_AFTER);
    return () => clearTimeout(timer);
  }, [topScreen, unanswered]);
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

/** Answers with what failed. */
async function fetchRows(
  id: string,
  component: ScreenComponent,
  runner: RunnerContext,
  rows: { readonly offset: number; readonly limit: number },
): Promise<Failure | null> {
  const { dispatch, getState } = runner.getStore();
  const own = getDependencies(component, getState(), runner).filter(({ pagedBy }) => pagedBy === id);
  const replies = await Promise.all(
    own.map(dependency => {
      const datasource = runner.getDatasources()[dependency.datasourceId];
      return dispatch(fetch(runner.getBaseURL(), { ...dependency, ...rows, datasource }));
    }),
  );
  return getFailure(replies);
}
