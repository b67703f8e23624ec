import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { GET_SHOW_HIDE_SETTINGS } from '~/graphql/gql/src/settings/query/getShowHideSettings'

/** From whom an element of the screens is hidden, who sees it all the same, and how it is restyled. */
export interface ShowHideRule {
  showExclude?: ShowHideTarget[]
  showInclude?: ShowHideTarget[]
  customCSS?: string
}
export interface ShowHideTarget {
  type: 'user' | 'group'
  id: number
  name?: string
}

/** The rules of all elements, in one request. Once there they hold while they are asked for again, or if that fails. */
export const useShowHideSettings = (fetchPolicy?: WatchQueryFetchPolicy) => {
  const { loading, error, data, refetch } = useQuery(GET_SHOW_HIDE_SETTINGS, { fetchPolicy })
  const rules: Record<string, ShowHideRule | undefined> | undefined = data?.getShowHideSettings?.settings
  return { loading: loading && !data, error: data ? undefined : error, data: rules, refetch }
}

/** The rule of one element. */
export const useShowHideSetting = ({ name }: { name: string }, fetchPolicy?: WatchQueryFetchPolicy) => {
  const { data: rules, ...state } = useShowHideSettings(fetchPolicy)
  return { ...state, data: rules?.[name] }
}
