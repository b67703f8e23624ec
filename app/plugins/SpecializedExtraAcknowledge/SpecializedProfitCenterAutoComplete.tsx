import { useOnChange } from 'kits/react-tools/useOnChange'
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
  const { data, isOpening, loadingRefetch, error, hasMore, fetchMore, refetch } = useWendrelProfitCenters({
    email: userEmail,
    search,
  })
  // What an earlier text has found stays until the answer comes: somebody may be about to press it.
  const [found, setFound] = useState(data)
  useOnChange(isOpening ? found : data, setFound)
  const options = useMemo(() => found.map((profitCenter) => getSearchProfitCenterEntity({ profitCenter })), [found])
  return (
    <AutoComplete
      async
      label="Select Your Profit Center"
      options={options}
      loading={isOpening || loadingRefetch}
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
