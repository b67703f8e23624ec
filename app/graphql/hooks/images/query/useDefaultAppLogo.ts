import { useQuery } from '@apollo/client/react'
import { gql } from '~/graphql/gql/gql'

export const GET_DEFAULT_APP_LOGO = gql<'GetDefaultAppLogo'>`
  query GetDefaultAppLogo {
    getDefaultAppLogo
  }
`

/** The address of the logo that a tenant has before it picks its own. */
export const useDefaultAppLogo = ({ skip }: { skip?: boolean } = {}) => {
  const { loading, error, data } = useQuery(GET_DEFAULT_APP_LOGO, { skip })
  return { loading, error, data, logo: data?.getDefaultAppLogo }
}
