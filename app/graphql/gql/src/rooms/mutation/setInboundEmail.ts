/*
 * Sets a help desk's inbound email address.
 */
import { gql } from '~/graphql/gql/gql'

/**
 * The answer is read through the folders' typeSpecificProps.
 */
export const SET_INBOUND_EMAIL = gql<'SetInboundHelpDeskEmailAddress'>`
  mutation SetInboundHelpDeskEmailAddress($input: InboundEmailInput!) {
    setInboundHelpDeskEmailAddress(input: $input) {
      id
      folders {
        id
        typeSpecificProps
      }
    }
  }
`
