import { BusySpinner } from '../../ui/tap/BusySpinner';
import { useScreenActivity } from '../context/screenActivity';

/** Lies over what waits while the rest of its page has its data. As long as all of it waits, the page itself says so. */
export const WaitingSign = () => !useScreenActivity().pageWaits && <BusySpinner />;
