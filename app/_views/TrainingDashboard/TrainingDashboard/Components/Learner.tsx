import { memo } from 'react'
import { UserProgressListItem } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import type { useAdminTrainingLearnersPaginated } from '~/graphql/hooks/dashboards/query/useAdminTrainingLearnersPaginated'
import { LearnerCourses } from './LearnerCourses'

export type LearnerRecord = NonNullable<ReturnType<typeof useAdminTrainingLearnersPaginated>['data']>[number]

/** A learner, who opens into their courses. */
export const Learner = memo(function Learner({ learner }: { learner: LearnerRecord }) {
  const { totalCourses, coursesCompleted } = learner.trainingDashboard ?? {}
  return (
    <UserProgressListItem
      user={learner}
      progress={{ total: totalCourses ?? 0, completed: coursesCompleted ?? 0, labelId: 'complete_courses_desc' }}
      showFooter
      footer={{
        showLabel: <Translate id="show_courses" />,
        hideLabel: <Translate id="hide_courses" />,
        children: (opened) => <LearnerCourses learnerId={learner.id} opened={opened} />,
      }}
    />
  )
})
