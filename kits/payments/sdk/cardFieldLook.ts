export const cardFieldLook = { backgroundColor: '#f5f5f5', textColor: '#000000' };
