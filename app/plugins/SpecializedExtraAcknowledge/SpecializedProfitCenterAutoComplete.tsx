import { useMemo, useState } from 'react'
import { AutoComplete } from '~/_components/AutoComplete/AutoComplete'
import { type ProfitCenter, useWendrelProfitCenters } from '~/graphql/hooks/miniApps/query/useWendrelProfitCenters'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'

/** A profit centre as pickers show it. */
export const getSearchProfitCenterEntity = ({ profitCenter }: { profitCenter: ProfitCenter }): SearchEntity => ({
  __typename: 'SearchEntity',
  id: `profitCenterId-${profitCenter.id}`,
  label: `${profitCenter.id}: ${profitCenter.name}`,
  type: null,
  typeSpecificProps: profitCenter,
})

interface WendrelProfitCenterAutoCompleteProps {
  userEmail: string
  /** Gets one at most. */
  onChange: (chosen: SearchEntity[]) => void
}

/** Picks one of the profit centres that go with an address. */
export function WendrelProfitCenterAutoComplete({ userEmail, onChange }: WendrelProfitCenterAutoCompleteProps) {
  const [search, setSearch] = useState('')
  const { data, loading, error, hasMore, fetchMore, refetch } = useWendrelProfitCenters({ email: userEmail, search })
  const options = useMemo(() => data.map((profitCenter) => getSearchProfitCenterEntity({ profitCenter })), [data])
  return (
    <AutoComplete
      async
      label="Select Your Profit Center"
      options={options}
      loading={loading}
      hasFailed={!!error}
      fetchMore={() => hasMore && fetchMore()}
      onInputChange={(_, text) => {
        if (text === search && error) void refetch().catch(() => {}) // the list tells
        setSearch(text)
      }}
      onStateChange={onChange}
    />
  )
}
