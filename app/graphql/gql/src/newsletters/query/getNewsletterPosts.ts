import { gql } from '~/graphql/gql/gql'

export const GET_NEWSLETTER_POSTS = gql<'GetNewsletterPosts'>`
  query GetNewsletterPosts($input: GetNewsletterPostsInput!) {
    getNewsletterPosts(input: $input) {
      id
      content {
        id
        title
        form
        attachments {
          id
          name
          url
          inline
          note
          type
          extension
          size
        }
      }
      user {
        id
        displayName
        avatarSrc
      }
    }
  }
`
