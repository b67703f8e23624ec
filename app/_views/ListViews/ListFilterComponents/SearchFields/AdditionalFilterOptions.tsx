/*
 * A switch that opens a group of filters which don't depend on the chosen form: attachments, a
 * member, rooms, dates and archived content. Whether the group is open is kept in the search
 * view's context, not here. The filters write straight to the search as they are changed; there is
 * no step that applies them together. Their names begin with "adv_", and
 * `additionalOptionsFieldLabels` has to know each of them for its chip to get a proper label.
 */
import { Checkbox, CheckboxVariant } from 'kits/form-controls/formControlsIndex'
import { FadeIn } from 'kits/settings-theme/FadeIn'
import { Column } from 'kits/settings-theme/themeIndex'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useSearchViewContextState } from '~/_views/ListViews/Context/SearchViewContext'
import { SearchEntityType } from '~/types/typesIndex'
import { AttachmentFilter } from './AttachmentFilter'
import { DateRangeFilter } from './DateRangeFilter'
import { useFindMembers } from './pickers/useFindMembers'
import { useFindRooms } from './pickers/useFindRooms'
import { usePicked } from './pickers/usePicked'

/**
 * A component of its own so that the hooks of both pickers run only while the group is open. The
 * translation hooks inside the JSX must stay unconditional, since React relies on the same order
 * of hooks at every render.
 */
function Options() {
  const { activeFields, onFieldChange } = useSearchViewContextState()!
  // One member at most, while the rooms below take several.
  const member = usePicked('adv_members', useFindMembers())
  const rooms = usePicked('adv_loops', useFindRooms())
  return (
    <Column as={FadeIn} gap={1}>
      <AttachmentFilter />
      <AsyncSearchAutoComplete
        label={useTranslate({ id: 'search_from_member', defaultText: 'From member' })}
        type={SearchEntityType.user}
        {...member}
      />
      <AsyncSearchAutoComplete
        label={useTranslate({ id: 'rooms', defaultText: 'Rooms' })}
        type={SearchEntityType.room}
        multiple
        {...rooms}
      />
      <DateRangeFilter />
      <Checkbox
        inlineLabel
        label={<Translate id="include_archived_content" defaultText="Include archived content" />}
        checked={!!activeFields.adv_include_archived}
        onChange={(_, value) => onFieldChange({ name: 'adv_include_archived', value })}
      />
    </Column>
  )
}

/** What every search can be narrowed by. */
export function AdditionalFilterOptions() {
  const { showMoreOptions, onShowMoreOptions } = useSearchViewContextState()!
  return (
    <Column gap={1}>
      <Checkbox
        variant={CheckboxVariant.switch}
        inlineLabel
        label={<Translate id="additional_filter_options" defaultText="More options" />}
        checked={showMoreOptions}
        onChange={onShowMoreOptions}
      />
      {showMoreOptions && <Options />}
    </Column>
  )
}
