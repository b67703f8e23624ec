/*
 * Lets an administrator edit one collection: whom it is for, its name and icon, and its tiles. One
 * form object holds the values and is handed down through context, so the sections read and change
 * it directly and this component follows only whether it is named and changed. Saving and giving
 * up both end in onEnd, with a question first if there is something unsaved.
 */
import { pick } from 'es-toolkit'
import { Checkbox, CheckboxVariant, FieldGroup, Input } from 'kits/form-controls/formControlsIndex'
import { useRunningCount } from 'kits/react-tools/useRunningCount'
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { IconPickerWithUpload } from '~/_components/IconPicker/iconPickerIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { CancelButton, FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { Translate } from '~/_translate/Translate'
import { CollectionItems } from './CollectionItems'
import { CollectionSettingsContext, useCollectionSettingsContext } from './CollectionSettingsContext'
import { type Collection, type CollectionValues, isForNobody, storedIdOf } from './collectionValues'
import { SecuritySettings } from './SecuritySettings'
import { useCollectionForm } from './useCollectionForm'

const Fields = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  marginBottom: '1rem',
})
const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', maxWidth: '28rem' })

interface NameAndIconProps {
  isNew: boolean
  href?: string | null
  /** Takes the end of an upload. */
  onUpload: (end: Promise<unknown>) => void
}

/**
 * Each change hands over only the fields it touches. A designed icon sets svgIcon and leaves
 * iconUrl as it was, whereas a picked image sets iconUrl and clears svgIcon, which would otherwise
 * remain beside it.
 */
function NameAndIcon({ isNew, href, onUpload }: NameAndIconProps) {
  const form = useCollectionSettingsContext()
  const { value, iconUrl, svgIcon } = useStore(form, ({ values }) => pick(values, ['value', 'iconUrl', 'svgIcon']))
  return (
    <FieldGroup label={<Translate id="collection_custom_settings" />}>
      <Column>
        <Input
          required
          autoFocus={isNew}
          label={<Translate id="collection_name" />}
          value={value}
          onChange={({ target }) => form.change(() => ({ value: target.value }))}
        />
        {href && <Input disabled label={<Translate id="collection_route" />} value={href} />}
        <IconPickerWithUpload
          iconUrl={iconUrl}
          svgIcon={svgIcon}
          onUpload={onUpload}
          // a designed icon is shown in the image's place, which stays
          onChange={(address, designed) =>
            form.change(() => (designed ? { svgIcon: designed } : { iconUrl: address, svgIcon: null }))
          }
        />
      </Column>
    </FieldGroup>
  )
}

/**
 * A name of spaces alone is none. The save button uses this twice: for being disabled, and as the
 * form's own condition for saving.
 */
const hasName = ({ value }: CollectionValues) => !!value.trim()

interface CollectionSettingsProps {
  collection: Collection
  /** It is saved, or given up. */
  onEnd: () => void
  readAnew: () => Promise<unknown>
}

/** The form of a collection. */
export function CollectionSettings({ collection, onEnd, readAnew }: CollectionSettingsProps) {
  const form = useCollectionForm(collection, readAnew)
  const isNamed = useStore(form, ({ values }) => hasName(values))
  const isChanged = useStore(form, form.isChanged)
  // Counts the uploads that still run. A named collection without other changes can be saved while
  // the count is 1, since the icon on its way is a change to come; at 0 the button is disabled
  // again unless the form has changed.
  const { count: uploads, note: noteUpload } = useRunningCount()
  // Evaluated once, when the form opens. A new collection is for nobody, so its audience is shown
  // at once; one that has an audience starts with the section folded. Later changes of the
  // audience don't move the switch.
  const [isAudienceShown, setAudienceShown] = useState(() => isForNobody(form.get().values))
  const { openModal } = useModal()

  const cancel = () => {
    // Typing a letter and deleting it again leaves nothing unsaved, so the form closes without a
    // question.
    if (!form.isUnsaved()) return onEnd()
    // The dialog gets onEnd itself as its action: until it is confirmed, the form and what is
    // written in it stay.
    openModal(ModalTypes.confirmAction, { title: <Translate id="unsaved_changes_label" /> }, { confirmAction: onEnd })
  }
  return (
    <CollectionSettingsContext value={form}>
      <RecordFields form={form}>
        <Fields>
          <Checkbox
            variant={CheckboxVariant.switch}
            inlineLabel
            label={<Translate id="show_security_settings" />}
            checked={isAudienceShown}
            onChange={(_, isShown) => setAudienceShown(isShown)}
          />
          {isAudienceShown && <SecuritySettings />}
          <NameAndIcon isNew={storedIdOf(collection.id) === undefined} href={collection.href} onUpload={noteUpload} />
          <CollectionItems />
        </Fields>
      </RecordFields>
      <FormEnd form={form}>
        <CancelButton form={form} onClick={cancel} />
        <SaveButton
          form={form}
          isSavable={hasName}
          disabled={!isNamed || !(isChanged || uploads > 0)}
          savedText="Saved collection"
          onSaved={onEnd}
        />
      </FormEnd>
    </CollectionSettingsContext>
  )
}
