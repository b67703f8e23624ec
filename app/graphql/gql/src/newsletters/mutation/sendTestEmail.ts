import { gql } from '~/graphql/gql/gql'

export const SEND_TEST_EMAIL = gql<'SendTestEmail'>`
  mutation SendTestEmail($input: SendTestEmailInput!) {
    sendTestEmail(input: $input)
  }
`
