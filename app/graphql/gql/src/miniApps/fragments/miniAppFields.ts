import { gql } from '~/graphql/gql/gql'

export const MINI_APP_FIELDS = gql<'miniAppFields'>`
  fragment miniAppFields on MiniApp {
    id
    name
    status
    progress {
      completed
      total
    }
    type
    createdTimestamp
    updatedTimestamp
    metadata
    tasks {
      desiredCount
      lastEvent
      pendingCount
      runningCount
    }
    pluginDetails
  }
`
