/** As bright as words on white may be and still be read. */
export const red = '#ee0000';
