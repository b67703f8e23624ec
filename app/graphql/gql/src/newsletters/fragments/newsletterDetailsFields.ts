import { gql } from '~/graphql/gql/gql'

export const NEWSLETTER_DETAILS_FIELDS = gql<'newsletterDetailsFields'>`
  fragment newsletterDetailsFields on Newsletter {
    id
    settings
    htmlBodyDesignTemplate
    subjectText
    status
    roomAssociated {
      id
      name
      iconUrl
      svgIcon {
        backgroundColor
        color
        name
        secondaryColor
        spin
        type
      }
    }
  }
`
