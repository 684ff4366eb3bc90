import { screen } from '../../../authoring';
import { privacyPolicyText } from './privacyPolicyText';
import { readingPage } from './readingPage';

export default screen('Privacy Policy', () => readingPage('プライバシーポリシー', privacyPolicyText));
