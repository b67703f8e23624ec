/*
 * Asks on demand for the policies of a given member, with the room fixed by the hook.
 */
import { useCallback } from 'react'
import { GET_USER_POLICIES } from '~/graphql/gql/src/dashboards/query/getUserPolicies'
import { useLazyAnswer } from '~/graphql/polyfill/useLazyQuery'
import type { LessonRecord } from './useLearnerCourses'

/** The policies of one member of a room. */
export function useUserPolicies({ roomId }: { roomId: string }) {
  const [ask, { answer, ...state }] = useLazyAnswer(GET_USER_POLICIES)
  const getUserPolicies = useCallback(
    ({ userId }: { userId: number }) => ask({ input: { roomId: Number.parseInt(roomId, 10), userId } }),
    [ask, roomId],
  )
  // Policies are handed out under the type of lesson records; the cast is not checked at run time.
  return { ...state, getUserPolicies, data: answer as LessonRecord[] | undefined }
}
