import reviewPrompt from './reviewPrompt';
import reviewShopChoice from './reviewShopChoice';
import shopChange from './shopChange';

export const reviews = [reviewPrompt, reviewShopChoice, shopChange];
