import { gql } from '~/graphql/gql/gql'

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
            backgroundColor
            color
            name
            secondaryColor
            spin
            type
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
`
