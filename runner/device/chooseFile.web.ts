interface Wanted {
  readonly accept?: string;
  /** Phones open this camera in place of their file list. */
  readonly capture?: 'environment';
}

/** The browser's file choice; null when the person closes it. */
export function chooseFile({ accept = '', capture }: Wanted = {}): Promise<File | null> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  if (capture) input.capture = capture;
  input.hidden = true;
  // Some browsers forget an input that isn't on the page.
  document.body.append(input);
  return new Promise<File | null>(resolve => {
    input.onchange = () => resolve(input.files?.[0] ?? null);
    input.oncancel = () => resolve(null);
    input.click();
  }).finally(() => input.remove());
}

export function readAsBase64(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).replace(/^[^,]*,/, ''));
    reader.onerror = () => reject(reader.error ?? new Error('The file could not be read'));
    reader.readAsDataURL(file);
  });
}
