import { appWide, boolean, component, group, object, text } from '../../shared/manifest';

/** What we need to know of a document in the Lottie format: its first frame, the one after its last, its marks. */
export interface LottieDocument {
  readonly ip: number;
  readonly op: number;
  readonly markers?: readonly { readonly cm: string; readonly tm: number }[];
}

/** What importing such a document brings. */
export interface AnimationDocument {
  readonly default: LottieDocument;
}

/** Animations by their names, each loaded when it is first drawn. */
export type Animations = Readonly<Record<string, () => Promise<AnimationDocument>>>;

export const Lottie = component(
  'lottie',
  'Lottie',
  {
    /** The animation document, as JSON text. */
    json: text(),
    /** Instead of a document: the name of one built into the app. */
    name: text(),
    animations: appWide(object<Animations>()),
    animation: group({ loop: boolean(), show: boolean() }),
  },
  { resizeY: true },
);
