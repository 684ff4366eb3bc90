import { StrictMode } from 'react';
import { initAnalytics } from '../runner/data/services/analytics';
import { tracing } from '../runner/device/tracing';
import { RunnerWrapper } from '../runner/RunnerWrapper';
import './startUp';
import './languages';
import { libraries } from '../kits/registry';
import { definition } from './definition';
import { getAssetURL } from './getAssetURL';
import { services, tracingDSN, version } from './settings';

/** The kits then show that a tap is being worked on. */
const flags = { hasUpdatedLoadingStates: true };

/** The screens are drawn for phones. */
const WIDEST = 430;

initAnalytics(services.analytics);
tracing.initTracing(tracingDSN);

export const App = () => (
  // Tells in development what doesn't bear being drawn twice.
  <StrictMode>
    <RunnerWrapper
      app={definition}
      baseURL={services.database}
      baseAPIURL={services.placeSearch}
      fileUploadsBaseURL={services.files}
      imageUploadsBaseURL={services.images}
      notificationsURL={services.notifications}
      getAssetURL={getAssetURL}
      libraries={libraries}
      appVersion={version}
      flags={flags}
      maxWidth={WIDEST}
    />
  </StrictMode>
);
