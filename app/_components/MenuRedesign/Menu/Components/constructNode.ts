import type { TreeItem } from '~/_components/MenuRedesign/Shared/openRows'

/** The unseen node above the whole menu; its children are the top level. */
export const constructNode = (fields?: Partial<TreeItem>): TreeItem => ({ id: 'menuRoot', children: [], ...fields })
