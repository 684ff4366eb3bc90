import type { BindingScope } from '../data/bindings/context';

/** Outside all list rows. */
export const screenScope: BindingScope = {
  getBinding: () => null,
  getBindings: () => ({}),
  getBindingsList: () => [],
};
