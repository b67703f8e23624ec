import { glideThrough } from '~/_helpers/glideThrough'

/** Makes a change, after which the elements of the list glide to where they stand then. */
export const glideFiles = (list: HTMLElement, change: () => void) => glideThrough(change, () => list.children)
