/*
 * Writes the search text into the shared filter state, from which the list is read, and offers the
 * button for a new group. Sorting and types sit behind a switch.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { Row } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { Translate } from '~/_translate/Translate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { CreateGroup } from './actions/dialogs'
import { useGroupMappingContext } from './GroupMappingContext'
import { MoreFilters } from './MoreFilters'

/** Finds groups, and makes new ones. */
export function FilterCreate() {
  // Changes go through the updater form and spread the earlier state, so a debounced search that
  // arrives late doesn't undo a type or an order chosen meanwhile.
  const { state, setState } = useGroupMappingContext()
  // Kept here because it concerns the display alone: hiding the filters unmounts them, but their
  // values live in the context and still apply.
  const [hasMoreFilters, setMoreFilters] = useState(false)
  return (
    <>
      <StyledLabel label={<Translate id="group_management_list_label" />} />
      <DebouncedFilter
        labelId="filter_groups"
        value={state.searchValue}
        onChange={(searchValue) => setState((before) => ({ ...before, searchValue }))}
      />
      <Row justify="space-between" wrap style={{ marginTop: '0.5rem' }}>
        <Checkbox
          variant="switch"
          inlineLabel
          fullWidth={false}
          label={<Translate id="show_additional_filters" />}
          checked={hasMoreFilters}
          onChange={(_, isOn) => setMoreFilters(isOn)}
        />
        <CreateGroup />
      </Row>
      {hasMoreFilters && <MoreFilters />}
      <HorizontalLine />
    </>
  )
}
