/*
 * Accepts the terms without variables and reads back the member's accepted flag.
 */
import { gql } from '~/graphql/gql/gql'

export const ACCEPT_TERMS_AND_CONDITIONS = gql<'AcceptTermsAndConditions'>`
  mutation AcceptTermsAndConditions {
    acceptTermsAndConditions {
      id
      termsAndConditionsAccepted
    }
  }
`
