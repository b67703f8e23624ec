/*
 * Offers three separate search fields as a single choice. The search has no field for the choice
 * itself: it is read from whichever flag is set, and written by setting one flag and clearing the
 * others.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { SearchActionType, useSearchContextState } from '~/_components/Search/SearchContext'
import { Translate } from '~/_translate/Translate'

const kinds = { adv_has_file: 'files', adv_has_image: 'images', adv_has_video: 'video' }
const nothing = { adv_has_file: 0, adv_has_image: 0, adv_has_video: 0 }

const options = [
  { value: 0, label: <Translate id="dont_filter_by_attachments" defaultText="With or without" /> },
  ...Object.entries(kinds).map(([value, phrase]) => ({ value, label: <Translate id={phrase} /> })),
]

/** Only posts with files of one kind. */
export function AttachmentFilter() {
  const { state, dispatch } = useSearchContextState()
  // Should a search hold several flags, the first in the order of `kinds` is shown.
  const chosen = Object.keys(kinds).find((name) => state.fields[name])
  // All three go out in one update, so no old flag survives: "adv_has_image" gives 0, 1, 0, and
  // the neutral choice 0 adds nothing to the zeros.
  const choose = (name: string | number) =>
    dispatch({ type: SearchActionType.updateFields, fieldUpdates: { ...nothing, ...(name && { [name]: 1 }) } })
  return (
    <Select
      label={<Translate id="attachments" defaultText="Attachments" />}
      options={options}
      value={chosen ?? 0}
      onChange={({ target }) => choose(target.value)}
    />
  )
}
