import analyticsPage from './analytics';

export const analytics = [analyticsPage];
