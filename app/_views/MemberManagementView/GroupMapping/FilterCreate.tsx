import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { Checkbox, DebouncedInput } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { StyledLabel } from '~/_views/RoomViews/DashbboardPages/Pages/shared/dashboardPagesSharedIndex'
import { useGroupMappingContext } from './GroupMappingContext'
import { MoreFilters } from './MoreFilters'

const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
})

/** Finds groups, and makes new ones. */
export function FilterCreate() {
  const { state, setState } = useGroupMappingContext()
  const [hasMoreFilters, setMoreFilters] = useState(false)
  const { openModal } = useModal()
  const placeholder = useTranslate({ id: 'filter_groups' })
  const create = () =>
    openModal(ModalTypes.createEditGroup, {
      title: <Translate id="create_group" />,
      width: '25.5rem',
      permanent: true,
    })
  return (
    <>
      <StyledLabel label={<Translate id="group_management_list_label" />} />
      <DebouncedInput
        placeholder={placeholder}
        aria-label={placeholder}
        value={state.searchValue}
        onChange={(searchValue) => setState((before) => ({ ...before, searchValue }))}
      />
      <Row>
        <Checkbox
          variant="switch"
          inlineLabel
          fullWidth={false}
          label={<Translate id="show_additional_filters" />}
          checked={hasMoreFilters}
          onChange={(_, isOn) => setMoreFilters(isOn)}
        />
        <Button
          type="button"
          width="fit-content"
          text={<Translate id="create_group" />}
          rightIcon={faPlus}
          onClick={create}
        />
      </Row>
      {hasMoreFilters && <MoreFilters />}
      <HorizontalLine />
    </>
  )
}
