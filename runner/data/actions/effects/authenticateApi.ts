import { enterThroughApi } from '../enterThroughApi';

export const authenticateApi = enterThroughApi('login');
