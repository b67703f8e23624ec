import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useCallback, useEffect } from 'react'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { useLearnerCourses } from '~/graphql/hooks/dashboards/query/useLearnerCourses'
import { LearnerCourse } from './LearnerCourse'

const Place = styled('div')({ padding: '0.5rem' })

interface LearnerCoursesProps {
  learnerId: number
  /** Each opening asks anew. */
  opened: boolean
}

export function LearnerCourses({ learnerId, opened }: LearnerCoursesProps) {
  const { getLearnerCourses, data: courses, loading, error } = useLearnerCourses()
  const ask = useCallback(() => getLearnerCourses(learnerId).catch(() => {}), [getLearnerCourses, learnerId]) // `error` tells
  useEffect(() => {
    if (opened) void ask()
  }, [opened, ask])
  const missing = useMissingRead(!!courses, { loading, error, refetch: ask })
  return (
    <Place>
      <FailedRead {...missing} />
      {!courses && !missing.failure && <Loader size={100} isRelative />}
      {courses?.map((course) => (
        <LearnerCourse key={course.id} course={course} />
      ))}
      {courses?.length === 0 && <NoItemsInList labelId="no_courses" />}
    </Place>
  )
}
