import { gql } from '~/graphql/gql/gql'

export const UPDATE_MENU_FROM_EDIT = gql<'UpdateMenuFromEdit'>`
  mutation UpdateMenuFromEdit($input: UpdateMenuEditsInput!) {
    updateMenuFromEdit(input: $input)
  }
`
