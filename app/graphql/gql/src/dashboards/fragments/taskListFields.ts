import { gql } from '~/graphql/gql/gql'

/** What rows show of a task. The id of its content keeps that from parting with the whole post's in the cache. */
export const TASK_LIST_FIELDS = gql<'taskListFields'>`
  fragment taskListFields on Post {
    id
    deleted
    content {
      id
      title
      form
    }
    folder {
      id
      name
    }
    room {
      id
      name
    }
    typeSpecificProps
  }
`
