import { gql } from '~/graphql/gql/gql'

export const DELETE_MINI_APP = gql<'DeleteMiniApp'>`
  mutation DeleteMiniApp($input: MiniAppByIdInput!) {
    deleteMiniApp(input: $input)
  }
`
