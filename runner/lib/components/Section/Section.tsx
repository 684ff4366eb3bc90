import { useMemo } from 'react';
import type { BaseProps } from '../context/baseProps';
import { useRunnerContext } from '../context/RunnerContextLayer';
import type { LayoutObjectOf, SectionAttributes } from '../definition/object';
import { SectionObject } from './SectionObject';

/** A section that serves as a container: its background can be a picture, or nothing at all. */
export function LayoutSection(props: BaseProps<'section'>) {
  const { image: ImageObject } = useRunnerContext().objectClasses;
  const { object } = props;
  const { backgroundStyle } = object.attributes;
  const drawn = useMemo(
    () => withAttributes(object, changes[backgroundStyle ?? 'color']),
    [backgroundStyle, object],
  );
  if (backgroundStyle !== 'image') return <SectionObject {...props} object={drawn} />;
  return <ImageObject {...props} object={drawn as unknown as LayoutObjectOf<'image'>} />;
}

const changes: Readonly<
  Record<NonNullable<SectionAttributes['backgroundStyle']>, Partial<SectionAttributes>>
> = {
  color: {},
  image: { backgroundStyle: 'color' },
  none: { borderStyle: 'none', shadow: false },
};

const withAttributes = (object: LayoutObjectOf<'section'>, changed: Partial<SectionAttributes>) => ({
  ...object,
  attributes: { ...object.attributes, ...changed },
});
