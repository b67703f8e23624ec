import { gql } from '~/graphql/gql/gql'

export const GET_ROOM_TRAINING_PROGRESS = gql<'GetRoomTrainingProgress'>`
  query GetRoomTrainingProgress($roomId: Int!) {
    getRoomTrainingProgress(roomId: $roomId) {
      totalLessons
      totalLearners
      learnersCompleted
    }
  }
`
