import { gql } from '~/graphql/gql/gql'

export const GET_NEWSLETTER_JOBS = gql<'GetNewsletterJobs'>`
  query GetNewsletterJobs($newsletterId: Int!) {
    getNewsletterJobs(newsletterId: $newsletterId) {
      id
      emails
      status
      scheduledAt
      updatedAt
      htmlBody
      subjectText
    }
  }
`
