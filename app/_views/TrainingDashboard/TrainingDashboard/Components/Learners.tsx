import { useSettled } from 'kits/react-tools/useSettled'
import type { ComponentProps } from 'react'
import { TrainingList } from '~/_views/TrainingDashboard/shared/TrainingList'
import { useAdminTrainingDirectReportsPaginated } from '~/graphql/hooks/dashboards/query/useAdminTrainingDirectReportsPaginated'
import { useAdminTrainingLearnersPaginated } from '~/graphql/hooks/dashboards/query/useAdminTrainingLearnersPaginated'
import { useTrainingDashboardDirectReportsReport } from '~/graphql/hooks/dashboards/query/useTrainingDashboardDirectReportsReport'
import { useTrainingDashboardReport } from '~/graphql/hooks/dashboards/query/useTrainingDashboardReport'
import { useTrainingDashboardContext } from '../Context/TrainingDashboardContext'
import { DownloadButton } from './DownloadButton'
import { Learner, type LearnerRecord } from './Learner'

function useLearnerFilters() {
  const { searchValue, statusType, searchValues } = useTrainingDashboardContext()
  // The filter dialog hands over each key.
  return { query: searchValue, completeness: statusType, fieldFilters: useSettled(searchValues, 800) }
}

interface LearnerListProps extends Pick<ComponentProps<typeof TrainingList<LearnerRecord>>, 'list' | 'emptyId'> {
  filters: ReturnType<typeof useLearnerFilters>
}

const LearnerList = ({ filters: { query, completeness, fieldFilters }, ...list }: LearnerListProps) => (
  <TrainingList
    {...list}
    loadingId="loading_learners"
    isFiltered={!!query || completeness !== 'all' || Object.values(fieldFilters).some(Boolean)}
  >
    {(learner) => <Learner key={learner.id} learner={learner} />}
  </TrainingList>
)

const wholeTenant = { roomId: '0' }

export function Learners() {
  const filters = useLearnerFilters()
  return (
    <>
      <DownloadButton {...useTrainingDashboardReport(wholeTenant)} />
      <LearnerList filters={filters} list={useAdminTrainingLearnersPaginated(filters)} emptyId="no_learners" />
    </>
  )
}

/** Those who report to the member. */
export function DirectReports() {
  const filters = useLearnerFilters()
  return (
    <>
      <DownloadButton {...useTrainingDashboardDirectReportsReport(wholeTenant)} />
      <LearnerList filters={filters} list={useAdminTrainingDirectReportsPaginated(filters)} emptyId="no_team_members" />
    </>
  )
}
