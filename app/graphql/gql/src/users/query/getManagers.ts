/*
 * Reads the managers without taking any variables, with their admin level.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_MANAGERS = gql<'GetManagers'>`
  query GetManagers {
    getManagers {
      id
      avatarSrc
      displayName
      adminLevel
    }
  }
`
