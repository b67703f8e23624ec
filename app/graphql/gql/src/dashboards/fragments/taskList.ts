import { gql } from '~/graphql/gql/gql'

/** What rows show of tasks. The id of a task's content keeps that from parting with the whole post's in the cache. */
export const TASK_LIST = gql<'taskList'>`
  fragment taskList on TaskList {
    posts {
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
    cursor {
      page
      lastId
      hasMore
    }
  }
`
