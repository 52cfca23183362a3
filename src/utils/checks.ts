const WORD = '[^\\s()[\\].,;:@"<>]';
const EMAIL = new RegExp(`^(${WORD}+(\\.${WORD}+)*|".+")@(${WORD}+\\.)+${WORD}{2,}$`);

export const isEmail = (text: string) => EMAIL.test(text);

/** Ten bare digits, without a dialling code. */
export const isPhoneNumber = (text: string) => /^\d{10}$/.test(text);

/** A phone number that can be a mobile's in India. */
export const isIndianMobile = (text: string) => /^[6-9]\d{9}$/.test(text);

export const isPincode = (text: string) => /^\d{6}$/.test(text);

export const digitsOf = (text: string) => text.replace(/\D/g, '');
