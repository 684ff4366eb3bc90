import type { BaseProps } from '../../../context/baseProps';
import { ErrorBox } from '../../../objects/ErrorBox';

/** Videos play on phones alone. */
export const Video = (_props: BaseProps<'video'>) => <ErrorBox message="unsupported platform" />;
