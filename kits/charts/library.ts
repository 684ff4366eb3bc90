export const library = '@corvelapp/barchart-component';
