import {
  createContext,
  Fragment,
  useCallback,
  useContext,
  useId,
  useLayoutEffect,
  useState,
  type ReactNode,
} from 'react';

type Draw = (id: string, layer: ReactNode) => void;

const Host = createContext<Draw>(() => {});

/** Lets everything inside it draw above the screens. */
export function OverlayHost({ children }: { readonly children: ReactNode }) {
  const [layers, setLayers] = useState<ReadonlyMap<string, ReactNode>>(() => new Map());
  const draw = useCallback<Draw>(
    (id, layer) =>
      setLayers(before => {
        const after = new Map(before);
        if (layer === null) after.delete(id);
        else after.set(id, layer);
        return after;
      }),
    [],
  );
  return (
    <Host.Provider value={draw}>
      {children}
      {Array.from(layers, ([id, layer]) => (
        <Fragment key={id}>{layer}</Fragment>
      ))}
    </Host.Provider>
  );
}

/** Draws its children above the screens. They find none of the contexts around it, and their taps stay their own. */
export function Overlay({ children }: { readonly children: ReactNode }) {
  const draw = useContext(Host);
  const id = useId();
  useLayoutEffect(() => draw(id, children), [children, id, draw]);
  useLayoutEffect(() => () => draw(id, null), [id, draw]);
  return null;
}
