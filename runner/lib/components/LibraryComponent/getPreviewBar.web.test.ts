import { getPreviewBar } from './getPreviewBar';

test('only the preview of a page outside a frame has a bar', () => {
  const bars = () =>
    [
      { isPreviewer: false, host: { previewType: 'web' } },
      { isPreviewer: true, host: { previewType: 'mobile' } },
      { isPreviewer: true, host: { previewType: 'responsive' } },
    ].map(getPreviewBar);
  expect(bars()).toEqual([0, 0, 64]);
  document.body.innerHTML = '<div id="responsive-preview-frame"></div>';
  expect(bars()).toEqual([0, 0, 0]);
});
