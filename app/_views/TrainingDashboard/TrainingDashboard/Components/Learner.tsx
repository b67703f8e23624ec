/*
 * Draws a learner's row with their course progress and a footer that opens into the courses
 * themselves.
 */
import { memo } from 'react'
import { UserProgressListItem } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import type { useAdminTrainingLearnersPaginated } from '~/graphql/hooks/dashboards/query/useAdminTrainingLearnersPaginated'
import { LearnerCourses } from './LearnerCourses'

/**
 * NonNullable removes the undefined of data not yet read, and [number] takes one entry, so the
 * type follows the query.
 */
export type LearnerRecord = NonNullable<ReturnType<typeof useAdminTrainingLearnersPaginated>['data']>[number]

interface LearnerProps {
  learner: LearnerRecord
  /** Reads the list anew. */
  refetchHeld: () => Promise<unknown>
}

/** A learner, who opens into their courses. */
export const Learner = memo(function Learner({ learner, refetchHeld }: LearnerProps) {
  // A learner without trainingDashboard counts as 0 of 0. The same two numbers go to the progress
  // and to LearnerCourses, which sets them against the courses it reads.
  const totalCourses = learner.trainingDashboard?.totalCourses ?? 0
  const coursesCompleted = learner.trainingDashboard?.coursesCompleted ?? 0
  return (
    <UserProgressListItem
      user={learner}
      progress={{ total: totalCourses, completed: coursesCompleted, labelId: 'complete_courses_desc' }}
      showFooter
      footer={{
        showLabel: <Translate id="show_courses" />,
        hideLabel: <Translate id="hide_courses" />,
        // The open state is handed down because LearnerCourses reads its list when it is opened.
        children: (opened) => (
          <LearnerCourses learnerId={learner.id} {...{ totalCourses, coursesCompleted, opened, refetchHeld }} />
        ),
      }}
    />
  )
})
