import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: 60_000 });
