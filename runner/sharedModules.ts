import * as React from 'react';
import * as overlay from './context/overlay';

// An import would load each of its modules at once.
const ReactNative = require('react-native') as unknown;

/** Component libraries that are loaded apart from the app must draw with the same modules. */
Object.assign(globalThis, { React, ReactNative, RunnerOverlay: overlay });
