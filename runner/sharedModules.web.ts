import * as React from 'react';
import * as overlay from './context/overlay';

/**
 * Component libraries that are loaded apart from the app must draw with the same modules. React Native isn't among
 * them: the browser loads only those parts of it that the app uses.
 */
Object.assign(globalThis, { React, RunnerOverlay: overlay });
