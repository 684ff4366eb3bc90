import allNotices from './allNotices';
import noticeCreate from './noticeCreate';
import noticeDetail from './noticeDetail';
import noticeEdit from './noticeEdit';
import noticeEditList from './noticeEditList';
import noticeList from './noticeList';
import pushSent from './pushSent';

export const notices = [
  noticeList,
  allNotices,
  noticeDetail,
  noticeCreate,
  noticeEditList,
  noticeEdit,
  pushSent,
];
