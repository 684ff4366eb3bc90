export const library = '@corvelapp/material-components';
