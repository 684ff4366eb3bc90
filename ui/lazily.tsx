import { lazy, Suspense, type ComponentType } from 'react';

/** A component whose code is loaded when it is first drawn; after a failure, when it is drawn anew. */
export function lazily<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const begin = () =>
    lazy(async () => {
      try {
        return { default: await load() };
      } catch (error) {
        Loaded = begin();
        throw error;
      }
    });
  let Loaded = begin();
  return (props: Props) => (
    <Suspense fallback={null}>
      <Loaded {...props} />
    </Suspense>
  );
}
