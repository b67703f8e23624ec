import { gql } from '~/graphql/gql/gql'

export const ENABLE_NEWSLETTER = gql<'EnableNewsletter'>`
  mutation EnableNewsletter($newsletterId: Int!) {
    enableNewsletter(newsletterId: $newsletterId) {
      id
      status
    }
  }
`
