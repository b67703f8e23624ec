/*
 * Loads prerequisites as a page of the same rows that GET_POST_LIST selects, with a cursor for
 * fetching the next page.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_LIST_FIELDS } from '~/graphql/gql/src/posts/fragments/postListFields'

export const GET_PREREQUISITES = gql<'GetPrerequisites'>`
  query GetPrerequisites($input: PrerequisitesInput!) {
    getPrerequisites(input: $input) {
      postList {
        ...postListFields
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
  ${POST_LIST_FIELDS}
`
