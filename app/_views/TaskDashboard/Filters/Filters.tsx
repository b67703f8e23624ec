import { Row, styled } from 'kits/settings-theme/themeIndex'
import { ModalTypes } from '~/_components/Modals/useModal'
import { InputWithProfileFilter, Section } from '~/_components/SharedDashboardComponents/sharedDashboardComponentsIndex'
import { useTaskDashboardContext } from '../Context/TaskDashboardContext'
import { hasTeamFilter } from '../Context/taskOptions'
import { DownloadButton } from './DownloadButton'
import { FilterSelect } from './FilterSelect'
import { OnlyMyTeamMembers } from './OnlyMyTeamMembers'

/** On phones all three share a line, which the list below gains: each is about as wide as its words, the order the widest. */
const Fields = styled(Row)(({ theme }) => ({
  [`@media ${theme.mediaBreakpoints.mobile}`]: {
    '& > :nth-of-type(1)': { flexBasis: '7.5rem' },
    '& > :nth-of-type(2)': { flexBasis: '5.25rem' },
    '& > :nth-of-type(3)': { flex: '99 1 8rem' },
  },
  // cut off, the two orders by activity would read the same
  '&[data-order^=recent] > :nth-of-type(3)': { minWidth: 'fit-content' },
}))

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
        <Fields align="end" wrap data-order={filters.sortValue}>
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
          {hasTeamFilter(taskToggleType) && <OnlyMyTeamMembers />}
        </Fields>
      )}
    </Section>
  )
}
