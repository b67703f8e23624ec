import { gql, type TypedDocumentNode } from '@apollo/client'
import { useFragment } from '@apollo/client/react'

const MEMBERSHIP: TypedDocumentNode<{ isMember?: boolean | null }> = gql`
  fragment membership on Room {
    isMember
  }
`

/** Whether the server has the member in this room, which shows as joined before that is known. */
export const useIsJoined = (roomId: number) =>
  !!useFragment({ fragment: MEMBERSHIP, from: { __typename: 'Room', id: roomId }, optimistic: false }).data.isMember
