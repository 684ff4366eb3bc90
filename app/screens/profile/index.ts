import incompleteProfile from './incompleteProfile';
import profileInput from './profileInput';

export const profile = [profileInput, incompleteProfile];
