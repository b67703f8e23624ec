import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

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
          ${SVG_ICON}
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
`
