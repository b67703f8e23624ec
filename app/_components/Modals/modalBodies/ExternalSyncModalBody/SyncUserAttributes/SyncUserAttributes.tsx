/*
 * Edits the list of mappings by giving `SyncRows` the texts, the empty row and the check that suit
 * them, and a function that draws one row. The form belongs to the caller. What is read from it
 * here is the chosen profile fields, which go to the rows as `suppressionList`, together with the
 * fields on offer.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { useKept } from 'kits/react-tools/useKept'
import { useStore } from 'kits/react-tools/useStore'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useDeferredValue } from 'react'
import { useRedirectToProfileForm } from '~/_components/ProfileAttributeDropdown/useRedirectToProfileForm'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { Translate } from '~/_translate/Translate'
import { useProfileFieldsDropdownOptions } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import { SyncRows } from '../SyncRows'
import { type AttributeMapping, isIncompleteMapping, type RowValues } from '../syncValues'
import { SyncUserAttribute } from './SyncUserAttribute'

const Missing = styled(T6)({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.5rem',
  marginRight: 'auto',
})
/**
 * Has no id yet. Its two empty keys make it incomplete for `isIncompleteMapping`, and `custom:
 * false` keeps both of them editable.
 */
const emptyRow = { profileFormKey: '', syncKey: '', required: false, custom: false }

interface SyncUserAttributesProps {
  form: RecordForm<RowValues<AttributeMapping>>
  syncSettingsName: string
  onSaved: () => void
}

/** Which attribute of the directory fills which field of the profile. */
export function SyncUserAttributes({ form, syncSettingsName, onSaved }: SyncUserAttributesProps) {
  // Holds the field of every row, so a row finds its own one in the list too, and '' stands for a
  // row without a choice.
  const chosen = useStore(form, ({ values }) => values.rows.map(({ profileFormKey }) => profileFormKey))
  const { data, loading, error } = useProfileFieldsDropdownOptions()
  // every row is drawn anew for these, which no key has to wait for
  const suppressionList = useDeferredValue(chosen)
  const fields = useDeferredValue(useKept({ data, loading, error }))
  const { redirectToProfileForm } = useRedirectToProfileForm()
  // The handlers are spread so that the memoised row compares them one by one; passed as one
  // object, they would count as changed whenever that object is new. The key is the id and not the
  // position, so that removing a row leaves the others their own elements.
  return (
    <SyncRows
      form={form}
      emptyRow={emptyRow}
      isIncomplete={isIncompleteMapping}
      about={
        <Translate
          id="sync_mappings_about"
          defaultText="Here you choose what the directory fills in on the profiles of members."
        />
      }
      addText="Add another mapping"
      savedText={`Successfully updated user profile mappings for "${syncSettingsName}"`}
      onSaved={onSaved}
      hint={
        <Missing>
          Missing attribute ?
          <Button secondary width="fit-content" text="Update profile form" onClick={redirectToProfileForm} />
        </Missing>
      }
    >
      {(userAttribute, handlers) => (
        <SyncUserAttribute key={userAttribute.id} {...{ userAttribute, suppressionList, fields, ...handlers }} />
      )}
    </SyncRows>
  )
}
