import categories from './categories';
import categoryChoice from './categoryChoice';
import categoryDelete from './categoryDelete';
import categoryEdit from './categoryEdit';
import itemDelete from './itemDelete';
import itemEdit from './itemEdit';
import items from './items';
import menuPage from './menuPage';
import recommendedCard from './recommendedCard';
import recommendedEdit from './recommendedEdit';
import recommendedItems from './recommendedItems';
import shopChoice from './shopChoice';
import staffBooking from './staffBooking';
import staffCard from './staffCard';

export const menu = [
  menuPage,
  shopChoice,
  staffCard,
  staffBooking,
  categories,
  categoryChoice,
  categoryEdit,
  categoryDelete,
  items,
  itemEdit,
  itemDelete,
  recommendedItems,
  recommendedCard,
  recommendedEdit,
];
