/*
 * Reads the training courses of one learner on demand, with their lessons. Nothing is asked until
 * `getLearnerCourses` is run with a user's id.
 */
import { useCallback } from 'react'
import type { trainingDashboardCourseFragment } from '~/graphql/gql/generated'
import { GET_LEARNER_COURSES } from '~/graphql/gql/src/dashboards/query/getLearnerCourses'
import { useLazyAnswer } from '~/graphql/polyfill/useLazyQuery'

export interface LessonRecord {
  postId?: number | null
  id?: number
  name?: string | null
  completed?: boolean | null
}
export interface LearnerCourseRecord
  extends Pick<trainingDashboardCourseFragment, 'id' | 'name' | 'iconUrl' | 'svgIcon'> {
  typeSpecificProps?: { totalLessons?: number; lessonsCompleted?: number; lessons?: LessonRecord[] }
}

/** The courses of one learner. */
export function useLearnerCourses() {
  const [ask, { answer, ...state }] = useLazyAnswer(GET_LEARNER_COURSES)
  const getLearnerCourses = useCallback((userId: number) => ask({ userId }), [ask])
  // Undefined means that no answer has come; an answer without courses gives an empty list, so a
  // screen can tell the two apart.
  return { ...state, getLearnerCourses, data: answer ? ((answer.courses ?? []) as LearnerCourseRecord[]) : undefined }
}
