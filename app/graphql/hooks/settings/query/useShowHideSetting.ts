import { useQuery } from '@apollo/client/react'
import { GET_SHOW_HIDE_SETTINGS } from '~/graphql/gql/src/settings/query/getShowHideSettings'
import { useSharedQuery } from '~/graphql/polyfill/useSharedQuery'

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

type Rules = Record<string, ShowHideRule | undefined>

/** The rules of all elements, in one request. */
export function useShowHideSettings() {
  const { data, ...state } = useSharedQuery(GET_SHOW_HIDE_SETTINGS)
  const rules: Rules | undefined = data?.getShowHideSettings?.settings
  return { ...state, data: rules }
}

/** The rule of one element. */
export function useShowHideSetting({ name }: { name: string }) {
  const { data: rules, ...state } = useShowHideSettings()
  return { ...state, data: rules?.[name] }
}

/** The rule for one element as the server has it now, for who changes it. */
export function useFreshShowHideSetting({ name }: { name: string }) {
  const { loading, error, data, refetch } = useQuery(GET_SHOW_HIDE_SETTINGS, { fetchPolicy: 'network-only' })
  const rules: Rules | undefined = data?.getShowHideSettings?.settings
  return { loading: loading && !data, error: data ? undefined : error, data: rules?.[name], refetch }
}
