import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { OverviewStat } from './OverviewStat/OverviewStat'
import type { OverviewStatType } from './OverviewStat/OverviewStatType'

/** Side by side as long as each has room for its name. */
export const Tiles = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '1rem 0.5rem',
  '&& > *': { flex: '1 1 5rem', minWidth: 0 },
})

interface TotalsProps<Data> {
  /** What the query of the totals tells of itself. */
  totals: { data?: Data; loading: boolean; error?: Error; refetch: () => unknown }
  /** Which total each tile shows. */
  tiles: Partial<Record<OverviewStatType, keyof Data>>
  /** What else draws on them. */
  children?: ReactNode
}

/** Totals side by side. Where they can't be read, the reason stands in their place, rather than a 0 that nobody counted. */
export function Totals<Data extends object>({ totals, tiles, children }: TotalsProps<Data>) {
  const { data, loading } = totals
  const missing = useMissingRead(!!data, totals)
  if (missing.failure) return <FailedRead {...missing} />
  return (
    <>
      <Tiles>
        {(Object.entries(tiles) as [OverviewStatType, keyof Data][]).map(([type, key]) => (
          <OverviewStat key={type} type={type} count={Number(data?.[key] ?? 0)} loading={loading && !data} />
        ))}
      </Tiles>
      {children}
    </>
  )
}
