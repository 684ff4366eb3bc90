/** Otherwise the browser takes the focus from the field before it tells of the tap. */
export const keepFocus: object = { onMouseDown: (event: MouseEvent) => event.preventDefault() };

export const choices: object = { role: 'listbox' };

/** The frame around the field shows the focus. */
export const withoutOutline: object = { outlineStyle: 'none' };
