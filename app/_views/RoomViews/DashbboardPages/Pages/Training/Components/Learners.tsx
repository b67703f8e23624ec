/*
 * Lists the room's learners below a report button, status toggles and a search field. The filters
 * are written to the training context and read from there as variables of the list's query, so a
 * new choice leads to a new request. Published posts reach the list by the same way, as `reloads`.
 */
import { ModalTypes } from '~/_components/Modals/useModal'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import {
  InputWithProfileFilter,
  ReportButton,
} from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { Translate } from '~/_translate/Translate'
import {
  Section,
  StyledFlexContainer,
  StyledLabel,
} from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { StatusToggles } from '~/_views/TrainingDashboard/shared/StatusToggles'
import { TrainingList } from '~/_views/TrainingDashboard/shared/TrainingList'
import { useRoomTrainingPaginated } from '~/graphql/hooks/dashboards/query/useRoomTrainingPaginated'
import { useTrainingDashboardReport } from '~/graphql/hooks/dashboards/query/useTrainingDashboardReport'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'
import { useTrainingContext } from '../Context/TrainingContext'
import { Learner } from './Learner'

/** The whole room, whatever the list is filtered by. */
const DownloadButton = () => <ReportButton {...useTrainingDashboardReport(useTrainingContext())} />

function Filters() {
  // Nothing is kept here: both callbacks write to the context, where `LearnersList` finds the
  // result in `filters`.
  const { selectedFieldsCount, onSetType, onKeywordChange } = useTrainingContext()
  return (
    <>
      <StatusToggles onChange={onSetType} />
      <InputWithProfileFilter
        inputPlaceholderId="find_learners_in_this_list"
        onChange={onKeywordChange}
        selectedFieldsCount={selectedFieldsCount}
        modalType={ModalTypes.learnersFilter}
      />
    </>
  )
}

function LearnersList() {
  const { roomId, filters, reloads } = useTrainingContext()
  // The context has the room's id as text and the query takes a number, so "16" becomes 16. The
  // filters are spread last and would win over a `roomId` of their own.
  const list = useRoomTrainingPaginated({ roomId: Number.parseInt(roomId, 10), ...filters })
  // the list tells of a failure itself
  useListReloads({ reloads, onReturn: () => list.refetchHeld() }, () => list.refetch())
  return (
    <TrainingList
      list={list}
      filters={filters}
      whenEmpty={<NoItemsInList labelId="no_learners" defaultText="No learners yet" />}
    >
      {(learner) => <Learner key={learner.id} learner={learner} />}
    </TrainingList>
  )
}

/**
 * The button stands outside the list, so it is there while learners are still loading or none are
 * found.
 */
export const Learners = () => (
  <Section>
    <StyledFlexContainer>
      <StyledLabel label={<Translate id="individual_progress" />} />
      <DownloadButton />
    </StyledFlexContainer>
    <Filters />
    <LearnersList />
  </Section>
)
