/*
 * Shows the sort order and the group types as form fields. Both are read from the group mapping
 * context and written back to it, so nothing is stored here. A change copies the state before it
 * and replaces one key, which leaves the other filters as they were.
 */
import { faArrowDown19 } from '@fortawesome/free-solid-svg-icons/faArrowDown19'
import { faArrowDown91 } from '@fortawesome/free-solid-svg-icons/faArrowDown91'
import { faArrowDownAZ } from '@fortawesome/free-solid-svg-icons/faArrowDownAZ'
import { faArrowDownZA } from '@fortawesome/free-solid-svg-icons/faArrowDownZA'
import { Checkbox, FieldGroup, Select } from 'kits/form-controls/formControlsIndex'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { FadeIn } from 'kits/settings-theme/FadeIn'
import { Row, styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { GroupSortBy } from '~/graphql/hooks/groups/groupsHooksIndex'
import { type GroupType, groupTypes, useGroupMappingContext } from './GroupMappingContext'

const Block = styled(FadeIn)({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  marginTop: '1rem',
})
const Types = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem' })

const OptionLabel = ({ text, icon }: { text: string; icon: IconDefinition }) => (
  <Row as="span" gap={0.25}>
    {text}
    <Icon icon={icon} size={1.25} />
  </Row>
)

/**
 * The option marked as default is the one the select falls back to while the state has no sortBy,
 * so that label and the fallback have to change together.
 */
const sortOptions = [
  {
    value: GroupSortBy.groupIdDesc,
    label: <OptionLabel text="Group ID descending (Default)" icon={faArrowDown91} />,
  },
  { value: GroupSortBy.groupIdAsc, label: <OptionLabel text="Group ID ascending" icon={faArrowDown19} /> },
  { value: GroupSortBy.groupNameSortDesc, label: <OptionLabel text="Name descending" icon={faArrowDownZA} /> },
  { value: GroupSortBy.groupNameSortAsc, label: <OptionLabel text="Name ascending" icon={faArrowDownAZ} /> },
]

export function MoreFilters() {
  const { state, setState } = useGroupMappingContext()
  const isChecked = (type: GroupType) => state.groupTypes.includes(type)
  // Filters the full list instead of adding to the chosen one, so the result keeps the order of
  // groupTypes however the boxes are clicked. With types a, b and c, of which a and c are chosen,
  // ticking b keeps the present state of a and c and yields a, b, c. The box for all passes a
  // constant answer: ticked it yields the full list, unticked an empty one.
  const choose = (isWanted: (type: GroupType) => boolean) =>
    setState((before) => ({ ...before, groupTypes: groupTypes.filter(isWanted) }))
  return (
    <Block>
      <Select
        label={<Translate id="sort_by" />}
        options={sortOptions}
        value={state.sortBy ?? GroupSortBy.groupIdDesc}
        onChange={({ target }) => setState((before) => ({ ...before, sortBy: target.value as GroupSortBy }))}
      />
      <FieldGroup label="By type" noBorder>
        <Types>
          <Checkbox
            inlineLabel
            fullWidth={false}
            label={<Translate id="all" />}
            checked={groupTypes.every(isChecked)}
            onChange={(_, isOn) => choose(() => isOn)}
          />
          {groupTypes.map((type) => (
            <Checkbox
              key={type}
              inlineLabel
              fullWidth={false}
              label={<Translate id={type} />}
              checked={isChecked(type)}
              onChange={(_, isOn) => choose((each) => (each === type ? isOn : isChecked(each)))}
            />
          ))}
        </Types>
      </FieldGroup>
    </Block>
  )
}
