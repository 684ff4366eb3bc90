import pointGet from './pointGet';

export const stamps = [pointGet];
