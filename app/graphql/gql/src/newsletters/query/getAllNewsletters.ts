import { gql } from '~/graphql/gql/gql'
import { NEWSLETTER_DETAILS_FIELDS } from '../fragments/newsletterDetailsFields'

export const GET_ALL_NEWSLETTERS = gql<'GetAllNewsletters'>`
  query GetAllNewsletters {
    getAllNewsletters {
      ...newsletterDetailsFields
    }
  }
  ${NEWSLETTER_DETAILS_FIELDS}
`
