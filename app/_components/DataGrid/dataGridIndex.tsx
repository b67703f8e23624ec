import { lazyPart } from 'kits/loaders/lazyPart'
import { ContentLoader } from 'kits/loaders/loaderIndex'

export type { CellEdit, DataGridProps } from './DataGrid'

/** The table with columns, paging and editing in its cells. */
export const DataGrid = lazyPart(() => import('./DataGrid'), <ContentLoader width="100%" height="24rem" />)
