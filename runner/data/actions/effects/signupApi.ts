import { enterThroughApi } from '../enterThroughApi';

export const signupApi = enterThroughApi('signup');
