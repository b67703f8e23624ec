import { gql } from '~/graphql/gql/gql'

export const GET_POST = gql<'GetPost'>`
  query GetPost($postId: Int!) {
    getPost(postId: $postId) {
      id
      form {
        id
        type
      }
      user {
        id
      }
      deleted
    }
  }
`
