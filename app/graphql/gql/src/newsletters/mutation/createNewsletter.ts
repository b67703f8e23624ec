import { gql } from '~/graphql/gql/gql'
import { NEWSLETTER_DETAILS_FIELDS } from '../fragments/newsletterDetailsFields'

export const CREATE_NEWSLETTER = gql<'CreateNewsletter'>`
  mutation CreateNewsletter($input: CreateNewsletterInput!) {
    createNewsletter(input: $input) {
      ...newsletterDetailsFields
    }
  }
  ${NEWSLETTER_DETAILS_FIELDS}
`
