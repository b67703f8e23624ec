import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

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
      ${SVG_ICON}
    }
  }
`
