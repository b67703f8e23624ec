import { gql } from '~/graphql/gql/gql'
import { NEWSLETTER_DETAILS_FIELDS } from '../fragments/newsletterDetailsFields'

export const UPDATE_NEWSLETTER = gql<'UpdateNewsletter'>`
  mutation UpdateNewsletter($input: UpdateNewsletterInput!) {
    updateNewsletter(input: $input) {
      ...newsletterDetailsFields
    }
  }
  ${NEWSLETTER_DETAILS_FIELDS}
`
