import { gql } from '~/graphql/gql/gql'

export const TOGGLE_CATEGORY_OPEN_STATE = gql<'ToggleCategory'>`
  mutation ToggleCategory($id: String!, $isOpen: Boolean!) {
    toggleCategoryOpenState(id: $id, isOpen: $isOpen) {
      id
      isOpen
    }
  }
`
