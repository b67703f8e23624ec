import { Row } from 'kits/settings-theme/themeIndex'
import { ModalTypes } from '~/_components/Modals/useModal'
import { InputWithProfileFilter, Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useTaskDashboardContext } from '../Context/TaskDashboardContext'
import { DownloadButton } from './DownloadButton'
import { FilterSelect } from './FilterSelect'
import { OnlyMyTeamMembers } from './OnlyMyTeamMembers'

export function Filters() {
  const { taskToggleType, selectedFilterFieldsCount, onSearchValue, ...filters } = useTaskDashboardContext()
  const isOfMembers = taskToggleType === 'myTeamByMember'
  return (
    <Section>
      <InputWithProfileFilter
        inputPlaceholderId="find_tasks_in_this_list"
        modalType={ModalTypes.taskUserFilter}
        selectedFieldsCount={selectedFilterFieldsCount}
        onChange={onSearchValue}
        hideProfileFilter={!isOfMembers}
      >
        {isOfMembers && <DownloadButton />}
      </InputWithProfileFilter>
      {!isOfMembers && (
        <Row align="end" wrap>
          <FilterSelect
            labelId="status"
            options={filters.statusOptions}
            value={filters.statusValue}
            onChange={filters.onSetStatus}
          />
          <FilterSelect
            labelId="priority"
            options={filters.priorityOptions}
            value={filters.priorityValue}
            onChange={filters.onSetPriority}
          />
          <FilterSelect
            labelId="order"
            options={filters.sortOptions}
            value={filters.sortValue}
            onChange={filters.onSetSort}
          />
          {taskToggleType !== 'assignedToMe' && <OnlyMyTeamMembers />}
        </Row>
      )}
    </Section>
  )
}
