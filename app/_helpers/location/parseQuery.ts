/** The decoded values by key; of a key that is given twice the last one. */
export const parseQuery = (query: string): Record<string, string> => Object.fromEntries(new URLSearchParams(query))
