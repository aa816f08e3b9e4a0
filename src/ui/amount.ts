/** A number of things owned or paid: "12,500", the same in every language. */
export const formatAmount = (amount: number): string => amount.toLocaleString("en-US");
