/*
 * Draws the search field and the four selects that narrow the tasks. Each hands its value to a
 * setter of the context, and the selects get their current value back from there. The search field
 * stands at once, while the selects wait for the options that the server offers. Its text is
 * debounced, so that not every key makes a new request.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { Translate } from '~/_translate/Translate'
import { Section, StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { FilterSelect } from '~/_views/TaskDashboard/Filters/FilterSelect'
import { useRoomTaskDashboardContext } from './Context/RoomTaskDashboardContext'

/** All in one line, or two in each. On phones folders and orders have one each: their names are longer. */
const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.5rem',
  '& > div': { display: 'flex', flexWrap: 'wrap', flex: '1 1 29.5rem', gap: '0.5rem', minWidth: 0 },
  '& > div:last-of-type > *': { flexBasis: '14.5rem' },
})

/** By what the server says that the tasks can be narrowed to. */
function FilterSelects() {
  const { options, status, priority, folder, sort, ...actions } = useRoomTaskDashboardContext()
  const { data } = options
  // The failure is looked at before the data. The other way round, a read that failed without data
  // would show the loader for good.
  const missing = useMissingRead(!!data, options)
  if (missing.failure) return <FailedRead {...missing} />
  if (!data) return <Loader isRelative />
  return (
    <Row>
      <div>
        <FilterSelect labelId="status" options={data.statusOptions} value={status} onChange={actions.onSetStatus} />
        <FilterSelect
          labelId="priority"
          options={data.priorityOptions}
          value={priority}
          onChange={actions.onSetPriority}
        />
      </div>
      <div>
        <FilterSelect labelId="folder" options={data.folderOptions} value={folder} onChange={actions.onSetFolder} />
        <FilterSelect labelId="order" options={data.sortOptions} value={sort} onChange={actions.onSetSort} />
      </div>
    </Row>
  )
}

/**
 * The field is handed the setter but no value, so the text goes one way, from here to the context.
 */
export const Filters = () => (
  <Section>
    <StyledLabel label={<Translate id="tasks" />} />
    <DebouncedFilter
      labelId="find_tasks_in_this_list"
      onChange={useRoomTaskDashboardContext().onSearchValue}
      delay={800}
      padded
    />
    <FilterSelects />
  </Section>
)
