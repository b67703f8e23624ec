import { useQuery } from '@apollo/client/react'
import { GET_SHOW_HIDE_SETTINGS } from '~/graphql/gql/src/settings'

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

/** The rule of one element. All elements of a screen share the one request. */
export const useShowHideSetting = ({ name }: { name: string }) => {
  const { loading, error, data } = useQuery(GET_SHOW_HIDE_SETTINGS)
  const rules: Record<string, ShowHideRule | undefined> | undefined = data?.getShowHideSettings?.settings
  return { loading, error, data: rules?.[name] }
}
