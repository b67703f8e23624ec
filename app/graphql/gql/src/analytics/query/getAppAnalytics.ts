import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

export const GET_APP_ANALYTICS = gql<'GetAppAnalytics'>`
  query GetAppAnalytics($input: AnalyticsInput!) {
    getAppAnalytics(input: $input) {
      status
      activeUsersCount
      loggedInUsersCount
      contentCreatorsCount
      activePosts {
        post {
          id
          room {
            id
          }
          content {
            id
            title
          }
        }
        views
        commentCount
      }
      activeRooms {
        room {
          id
          iconUrl
          name
          svgIcon {
            ...svgIconFields
          }
        }
        views
        uniqueViews
        postCount
      }
      activePlugins {
        plugin {
          id
          value
          iconUrl
          iconName
        }
        views
      }
      dailyActivity {
        activeUsers
        loggedInUsers
        contentCreators
      }
      uniqueDesktopCounts {
        users
        desktopOnly
      }
      uniqueMobileCounts {
        users
        mobileOnly
      }
    }
  }
  ${SVG_ICON_FIELDS}
`
