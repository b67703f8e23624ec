import { gql } from '~/graphql/gql/gql'

export const GET_MY_MENU = gql<'GetMyMenu'>`
  query GetMyMenu {
    getMyMenu
  }
`
