import { gql } from '~/graphql/gql/gql'

export const DISABLE_NEWSLETTER = gql<'DisableNewsletter'>`
  mutation DisableNewsletter($newsletterId: Int!) {
    disableNewsletter(newsletterId: $newsletterId) {
      id
      status
    }
  }
`
