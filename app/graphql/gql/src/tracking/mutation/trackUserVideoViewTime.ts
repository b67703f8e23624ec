/*
 * Reports video viewing time; the answer is a bare value without selection.
 */
import { gql } from '~/graphql/gql/gql'

export const TRACK_USER_VIDEO_VIEW_TIME = gql<'TrackUserVideoViewTime'>`
  mutation TrackUserVideoViewTime($input: TrackUserVideoViewTimeInput!) {
    trackUserVideoViewTime(input: $input)
  }
`
