import { declarations } from '../../kits/manifests';
import { flatten } from '../nested';
import type { button } from './kits';
import type { Content, ScreenObject } from './object';

type Look = Pick<NonNullable<Parameters<typeof button>[2]>, 'borderRadius' | 'sizing'>;

interface Looks {
  /** For buttons one under the other. */
  readonly stacked: Look;
  /** For buttons side by side. */
  readonly inRow: Look;
}

/** The same content, in which the buttons look so wherever they don't say it themselves. */
export const withButtonLooks = (content: Content, looks: Looks): Content =>
  flatten(content).map(object => withLooks(object, looks));

function withLooks(object: ScreenObject, { stacked, inRow }: Looks): ScreenObject {
  const { inside, write } = object;
  if (inside) {
    const within = { stacked: inside.flow === 'across' ? inRow : stacked, inRow };
    return { ...object, inside: { ...inside, content: withButtonLooks(inside.content, within) } };
  }
  return {
    ...object,
    write: writer => {
      const written = write(writer);
      const { attributes } = written;
      const isButton = 'componentName' in attributes && attributes.componentName === declarations.Button.name;
      return isButton ? { ...written, attributes: { ...stacked, ...attributes } } : written;
    },
  };
}
