import { gql } from '~/graphql/gql/gql'

export const SEND_WENDREL_ACKNOWLEDGEMENT = gql<'SendWendrelAcknowledgement'>`
  mutation SendWendrelAcknowledgement($input: SendWendrelAcknowledgementInput!) {
    sendWendrelAcknowledgement(input: $input)
  }
`
