import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { useAppContext } from '../context/appContext';
import { conditionHolds } from '../data/bindings/conditionHolds';
import { outsideRows } from '../data/bindings/context';
import { getDependencies } from '../data/bindings/dependencies/getDependencies';
import type { FetchDependency } from '../data/bindings/dependencies/dependency';
import { getItemById } from '../data/store/data';
import { getFailure, isTransient } from '../data/pure/reply';
import type { StoreState } from '../data/store/state';
import { POLL_INTERVAL, scheduleTask } from '../data/pure/schedule';
import type { RouteParams } from '../definition/action';
import type { Condition } from '../definition/binding';
import type { ScreenComponent } from '../definition/screen';
import { fetchDependency } from '../screen/fetchDependency';
import { LoadingView } from '../views/LoadingView';

interface Props {
  readonly component: ScreenComponent;
  readonly access: Condition;
  readonly params: RouteParams;
  readonly onRefuse: () => void;
  /** The screen: it isn't mounted, and so fetches nothing, before the condition holds. */
  readonly children: ReactNode;
}

export function AccessGate({ component, access, params, onRefuse, children }: Props) {
  const runner = useAppContext();
  const store = runner.getStore();
  const [gate] = useState(() => {
    const context = { ...runner, ...outsideRows, getParams: () => params };
    const condition = { ...component, dataBindings: { [access.id]: access }, actions: {} };
    const getUnknown = () =>
      getDependencies(condition, store.getState(), context).filter(read => !isKnown(store.getState(), read));
    return {
      areKnown: () => getUnknown().length === 0,
      fetch: () => Promise.all(getUnknown().map(unknown => fetchDependency(context, component, unknown))),
      allowEntry: () => conditionHolds(store.getState(), access, context),
    };
  });
  const [isOpen, setOpen] = useState(() => gate.areKnown() && gate.allowEntry());

  const refuse = useEffectEvent(onRefuse);
  useEffect(() => {
    if (isOpen) return;
    let isMounted = true;
    let stopWaiting = () => {};
    const check = async () => {
      const failure = getFailure(await gate.fetch());
      if (!isMounted) return;
      // Without an answer nobody knows whose screen it is.
      if (isTransient(failure)) stopWaiting = scheduleTask(() => void check(), POLL_INTERVAL);
      else if (gate.allowEntry()) setOpen(true);
      else refuse();
    };
    void check();
    return () => {
      isMounted = false;
      stopWaiting();
    };
  }, [isOpen, gate]);

  return isOpen ? children : <LoadingView />;
}

const isKnown = (state: StoreState, { id, tableId, includes }: FetchDependency) =>
  id !== null &&
  tableId !== undefined &&
  includes.length === 0 &&
  getItemById(state, tableId, id) !== undefined;
