import { useCallback } from 'react'
import type { trainingDashboardCourseFragment } from '~/graphql/gql/generated'
import { GET_LEARNER_COURSES } from '~/graphql/gql/src/dashboards/query/getLearnerCourses'
import { useLazyRead } from '~/graphql/polyfill/useLazyQuery'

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

/** The courses of one learner. Loading until they are asked for. */
export function useLearnerCourses() {
  const [run, { data, loading, error, called }] = useLazyRead(GET_LEARNER_COURSES)
  const getLearnerCourses = useCallback((userId: number) => run({ variables: { userId } }), [run])
  const answer = data?.getLearnerCourses
  return {
    getLearnerCourses,
    data: answer ? ((answer.courses ?? []) as LearnerCourseRecord[]) : undefined,
    loading: loading || !called,
    error,
  }
}
