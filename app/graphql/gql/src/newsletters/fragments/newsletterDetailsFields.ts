import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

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
        ...svgIconFields
      }
    }
  }
  ${SVG_ICON_FIELDS}
`
