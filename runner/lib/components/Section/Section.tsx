import type { BaseProps } from '../../../context/baseProps';
import { onceForEach } from '../../../data/pure/onceForEach';
import type { ImageAttributes, LayoutObjectOf, SectionAttributes } from '../../../definition/object';
import { ImageObject } from '../Image/ImageObject';
import { Shape } from '../Shape/Shape';

/** A rectangle around its children. One that serves as a container can have a picture behind them, or no look. */
export function Section(props: BaseProps<'section'>) {
  const drawn = asDrawn(props.object);
  return drawn.type === 'image' ? (
    <ImageObject {...props} object={drawn} />
  ) : (
    <Shape {...props} object={drawn} />
  );
}

type Drawn = LayoutObjectOf<'section'> | LayoutObjectOf<'image'>;

const asDrawn = onceForEach((section: LayoutObjectOf<'section'>): Drawn => {
  const { attributes } = section;
  if (attributes.purpose !== 'container') return section;
  if (hasPicture(attributes)) return { ...section, type: 'image', attributes };
  if (attributes.backgroundStyle !== 'none') return section;
  return { ...section, attributes: { ...attributes, borderStyle: 'none', shadow: false } };
});

/** Such a section says like an image object which picture it shows. */
const hasPicture = <Attributes extends SectionAttributes>(
  attributes: Attributes,
): attributes is Attributes & ImageAttributes => attributes.backgroundStyle === 'image';
