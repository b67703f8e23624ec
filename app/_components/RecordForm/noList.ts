/**
 * For forms, in place of a list that has come as null. It is the start of one, but a failure where entries are known: a
 * save sends the list back whole, and would take them away.
 */
export const noList: never[] = []
