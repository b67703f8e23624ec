import { gql } from '~/graphql/gql/gql'

export const GET_MY_TEAM_USERS = gql<'GetMyTeamUsers'>`
  query GetMyTeamUsers($input: NewTaskDashboardInput!) {
    getMyTeamUsers(input: $input) {
      users {
        id
        displayName
        avatarSrc
        typeSpecificProps
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
`
