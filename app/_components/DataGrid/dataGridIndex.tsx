/*
 * Offers the grid as a part whose code comes by dynamic import, with bars in the place of its
 * header and rows meanwhile. The types are exported as types only, so importing them loads no
 * grid.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'

export type { CellEdit, DataGridProps } from './DataGrid'

const Rows = styled('div')({
  display: 'grid',
  alignContent: 'start',
  gap: '1.5rem',
  height: '24rem',
  paddingTop: '1rem',
})
const rows = (
  <Rows>
    {['header', 1, 2, 3, 4, 5].map((row) => (
      <ContentLoader key={row} width="100%" height="1.5rem" />
    ))}
  </Rows>
)

/** The table with columns, paging and editing in its cells. */
export const DataGrid = lazyPart(() => import('./DataGrid'), rows)
