import type { BindingEvalContext } from '../../../data/bindings/context';
import { evaluateBinding, getObjectBinding } from '../../../data/bindings/evaluate';
import { joinURL, normalizeURL } from '../../../data/pure/addresses';
import type { StoreState } from '../../../data/store/state';
import type { BindingSource } from '../../../definition/binding';
import type { LayoutObjectOf } from '../../../definition/object';

type WebViewObject = Pick<LayoutObjectOf<'web-view'>, 'id' | 'attributes' | 'dataBinding'>;

/** The address of the page that a web view shows now; empty without one, and for whatever is no web page. */
export function getPageAddress(
  state: StoreState,
  object: WebViewObject,
  context: BindingEvalContext,
): string {
  const { attributes, dataBinding } = object;
  const address =
    dataBinding?.bindingType === 'setUri'
      ? toStoredAddress(getObjectBinding(state, object, context), dataBinding.source, context)
      : toWrittenAddress(evaluateBinding(state, attributes.uri, context));
  return /^https?:\/\//i.test(address) ? address : '';
}

const toWrittenAddress = (value: unknown): string => (typeof value === 'string' ? normalizeURL(value) : '');

function toStoredAddress(value: unknown, source: BindingSource, context: BindingEvalContext): string {
  if (typeof value !== 'string' || !value) return '';
  if (!('isUploadURL' in source) || !source.isUploadURL) return value;
  return source.dataType === 'image' || source.source.dataType === 'image'
    ? `${joinURL(context.getImageUploadsBaseURL(), value)}?orient`
    : joinURL(context.getFileUploadsBaseURL(), value);
}
