/*
 * Changes the background image and reads back just `backgroundUrl`, where the banner reset returns
 * a whole profile.
 */
import { gql } from '~/graphql/gql/gql'

export const UPDATE_USER_BACKGROUND_IMAGE = gql<'UpdateUserBackgroundImage'>`
  mutation UpdateUserBackgroundImage($input: UpdateUserBackgroundImageInput!) {
    updateUserBackgroundImage(input: $input) {
      id
      backgroundUrl
    }
  }
`
