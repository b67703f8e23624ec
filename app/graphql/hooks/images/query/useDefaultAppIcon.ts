import { useQuery } from '@apollo/client/react'
import { gql } from '~/graphql/gql/gql'

export const GET_DEFAULT_APP_ICON = gql<'GetDefaultAppIcon'>`
  query GetDefaultAppIcon {
    getDefaultAppIcon
  }
`

/** The address of the icon that a tenant has before it picks its own. */
export const useDefaultAppIcon = () => {
  const { loading, error, data } = useQuery(GET_DEFAULT_APP_ICON)
  return { loading, error, data, icon: data?.getDefaultAppIcon }
}
