import { uniqBy } from 'es-toolkit/array'

/** One list out of several: each entry once, at its first place, although a later page may repeat it. */
export const mergeById = <Entry extends { id: unknown }>(...lists: (readonly Entry[])[]) =>
  uniqBy(lists.flat(), ({ id }) => id)
