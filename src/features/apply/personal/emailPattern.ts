/** A local part, then labels joined by dots, the last of 2 to 6 characters. */
export const emailPattern = /^[A-Za-z0-9_.-]+@[A-Za-z0-9-]+(\.[A-Za-z0-9-]+)*\.[A-Za-z0-9]{2,6}$/;
