import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppContext } from '../context/appContext';
import { conditionHolds } from '../data/bindings/conditionHolds';
import { outsideRows } from '../data/bindings/context';
import { getDependencies } from '../data/bindings/dependencies/getDependencies';
import type { FetchDependency } from '../data/bindings/dependencies/dependency';
import { fetchDependency } from '../data/services/fetchDependency';
import { getItemById } from '../data/store/data';
import { getFailure, isTransient } from '../data/pure/reply';
import type { StoreState } from '../data/store/state';
import { POLL_INTERVAL, scheduleTask } from '../data/pure/schedule';
import type { RouteParams } from '../definition/action';
import type { Condition } from '../definition/binding';
import type { ScreenComponent } from '../definition/screen';
import { getGround } from '../screen/ground';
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
  const [gate] = useState(() => {
    const { getState } = runner.getStore();
    const context = { ...runner, ...outsideRows, getParams: () => params };
    const condition = { ...component, dataBindings: { [access.id]: access }, actions: {} };
    const getUnknown = () =>
      getDependencies(condition, getState(), context).filter(read => !isKnown(getState(), read));
    return {
      ask: () => Promise.all(getUnknown().map(read => fetchDependency(context, read, undefined, component))),
      isKnown: () => getUnknown().length === 0,
      allowsEntry: () => conditionHolds(getState(), access, context),
    };
  });
  const [isOpen, setOpen] = useState(() => gate.isKnown() && gate.allowsEntry());

  const refuse = useEffectEvent(onRefuse);
  useEffect(() => {
    if (isOpen) return;
    let isMounted = true;
    let stopWaiting = () => {};
    const check = async () => {
      const failure = getFailure(await gate.ask());
      if (!isMounted) return;
      // Without an answer nobody knows whose screen it is.
      if (isTransient(failure)) stopWaiting = scheduleTask(() => void check(), POLL_INTERVAL);
      else if (gate.allowsEntry()) setOpen(true);
      else refuse();
    };
    void check();
    return () => {
      isMounted = false;
      stopWaiting();
    };
  }, [isOpen, gate]);

  if (isOpen) return children;
  return (
    <View style={[styles.page, { backgroundColor: getGround(component, runner.getApp().branding) }]}>
      <LoadingView />
    </View>
  );
}

const isKnown = (state: StoreState, { id, tableId, includes }: FetchDependency) =>
  id !== null &&
  tableId !== undefined &&
  includes.length === 0 &&
  getItemById(state, tableId, id) !== undefined;

const styles = StyleSheet.create({ page: { flex: 1 } });
