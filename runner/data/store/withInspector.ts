import type { compose, StoreEnhancer } from 'redux';
import type { StoreState } from './state';

interface InspectorSettings {
  readonly serialize: boolean;
  readonly stateSanitizer: (state: StoreState) => unknown;
}

type Inspector = (settings: InspectorSettings) => typeof compose;

/** Lets a developer's browser look into the store, where it offers that. */
export function withInspector(enhancer: StoreEnhancer): StoreEnhancer {
  const inspector = (globalThis as { __REDUX_DEVTOOLS_EXTENSION_COMPOSE__?: Inspector })
    .__REDUX_DEVTOOLS_EXTENSION_COMPOSE__;
  if (!__DEV__ || !inspector) return enhancer;
  const stateSanitizer = (state: StoreState) => ({ ...state, pushTreeMap: '<<EXCLUDED>>' });
  return inspector({ serialize: true, stateSanitizer })(enhancer);
}
