/*
 * Loads one page of list rows along with unreadCount and homefeedHighlights;
 * GET_HOMEFEED_HIGHLIGHTS asks the same field for the highlights alone.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_LIST_FIELDS } from '~/graphql/gql/src/posts/fragments/postListFields'

export const GET_POST_LIST = gql<'GetPostList'>`
  query GetPostList($input: GetListInput!) {
    getPostList(input: $input) {
      homefeedHighlights
      unreadCount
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
