/** The backend takes a code in any letter case. */
export const isSameVoucher = (code: string, other: string) => code.toLowerCase() === other.toLowerCase()
