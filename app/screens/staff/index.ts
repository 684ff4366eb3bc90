import memberCheck from './memberCheck';
import memberChecked from './memberChecked';
import memberUnchecked from './memberUnchecked';

export const staff = [memberUnchecked, memberCheck, memberChecked];
