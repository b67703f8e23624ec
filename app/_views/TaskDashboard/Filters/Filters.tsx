import { styled } from 'kits/settings-theme/themeIndex'
import { InputWithProfileFilter, Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useTaskDashboardContext } from '../Context/TaskDashboardContext'
import { DownloadButton } from './DownloadButton'
import { FilterSelect } from './FilterSelect'
import { OnlyMyTeamMembers } from './OnlyMyTeamMembers'

const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'end', gap: '0.5rem' })
/** The field and its icons keep room for some words: on phones the button stands below. */
const Search = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  columnGap: '0.5rem',
  '& > .input-wrapper': { flex: '1 1 17rem', width: 'auto', minWidth: 0 },
})

export function Filters() {
  const { taskToggleType, selectedFilterFieldsCount, onSearchValue, ...filters } = useTaskDashboardContext()!
  const isOfMembers = taskToggleType === 'myTeamByMember'
  return (
    <Section>
      <Search>
        <InputWithProfileFilter
          inputPlaceholderId="find_tasks_in_this_list"
          modalType="taskUserFilter"
          selectedFieldsCount={selectedFilterFieldsCount}
          onChange={onSearchValue}
          hideProfileFilter={!isOfMembers}
        />
        {isOfMembers && <DownloadButton />}
      </Search>
      {!isOfMembers && (
        <Row>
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
