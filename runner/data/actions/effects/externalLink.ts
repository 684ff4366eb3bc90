import { toText } from '../../bindings/conditions';
import { openLink } from '../../services/links';
import { done, idle, type Effect } from '../effect';

export const externalLink: Effect<'externalLink'> = async ({ options, values, dispatch }) => {
  const url = toText(values.url).trim();
  if (!url) return idle;
  await dispatch(openLink(url, options.useSystemBrowser));
  return done;
};
