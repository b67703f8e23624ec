import { gql } from '~/graphql/gql/gql'

export const FORM_DETAILS_FIELDS = gql<'formDetailsFields'>`
  fragment formDetailsFields on Form {
    id
    status
    name
    description
    type
    fields {
      id
      status
      name
      type
      label {
        input
        inputSearch
        search
        post
        buttonLabelLabel
      }
      options
      editable
      required
      values
      validationRegex
      security
      searchType
      searchRules
    }
    options {
      disableHashtags
      disableMentions
      disableGlobalAttachments
      titleLabel
    }
    canCreateFolder
    canCreatePost
    searchable
  }
`
