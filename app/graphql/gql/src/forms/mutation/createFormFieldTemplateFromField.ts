import { gql } from '~/graphql/gql/gql'

export const CREATE_FORM_FIELD_TEMPLATE_FROM_FIELD = gql<'CrateFormFieldTemplateFromField'>`
  mutation CrateFormFieldTemplateFromField($input: CreateFormFieldTemplateFromFieldInput!) {
    crateFormFieldTemplateFromField(input: $input)
  }
`
