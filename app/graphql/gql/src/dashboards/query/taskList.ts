/**
 * What rows show of tasks. The id of a task's content keeps that from parting with the whole post's in the cache. No
 * fragment: each server has a name of its own for the list's type.
 */
export const TASK_LIST = `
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
`
