/*
 * Wraps the form of one synchronisation type with the parts that don't depend on the type: the
 * choice of the authentication server above it, the tick boxes for skipped deletions below it, and
 * a footer with a connection test and the save button. The wrapper keeps no values itself; it
 * reads and changes them through the record form it is given. A test takes what is in the form at
 * that moment and opens another dialog with it, without saving first.
 */
import { faPlug } from '@fortawesome/free-solid-svg-icons/faPlug'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { findUnreadable } from 'kits/react-tools/HeldBack'
import { useStore } from 'kits/react-tools/useStore'
import type { ComponentType } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { TabBody, TabFields } from '~/_components/TypeSettings/SettingsDialog'
import { type TypeSettingsFormProps, tickBox } from '~/_components/TypeSettings/TypeSettingsForm'
import { useTypeSettings } from '~/_components/TypeSettings/useTypeSettings'
import { Translate } from '~/_translate/Translate'
import { AuthSeverDropdown } from './AuthSeverDropdown'
import { type SyncValues, skippedDeletions } from './syncValues'

export interface SyncFormProps extends TypeSettingsFormProps {
  form: RecordForm<SyncValues>
  /** The server keeps the type of a stored synchronisation. */
  isStored: boolean
}

/** Puts around the form of a type what all of them have. */
export const withSyncSettingsSave = (Form: ComponentType<SyncFormProps>) =>
  function SyncSettings({
    form,
    isStored,
    onSaved,
  }: Pick<SyncFormProps, 'form' | 'isStored'> & { onSaved: () => void }) {
    const authServerId = useStore(form, ({ values }) => values.authServerId)
    // These props serve both the wrapped form and the tick boxes, so both work on the same record
    // form.
    const settings = useTypeSettings(form)
    const { openModal } = useModal()

    // Works for a synchronisation that isn't stored yet as well, since it passes on the collected
    // values and no id.
    function testConnection() {
      // Where a field holds something that can't be read, the focus goes there and the test dialog
      // stays shut. The values are collected only after this check.
      const unreadable = findUnreadable(form.heldBack)
      if (unreadable) return unreadable.focus()
      // Within this function `settings` means the collected values and hides the outer `settings`,
      // which are the props for the fields.
      const { settings, authServerId, type } = form.collect()
      openModal(ModalTypes.testSyncConnection, {}, { settings, authServerId, type })
    }
    return (
      <TabBody>
        <RecordFields form={form} isLeaving={() => false}>
          <TabFields>
            <AuthSeverDropdown
              authServerId={authServerId}
              setAuthServerId={(authServerId) => form.change(() => ({ authServerId }))}
            />
            <Form {...settings} form={form} isStored={isStored} />
            {Object.entries(skippedDeletions).map(([name, phrase]) => (
              <Checkbox key={name} {...tickBox(settings, name, <Translate id={phrase} />)} />
            ))}
          </TabFields>
        </RecordFields>
        <FormEnd form={form}>
          <Button
            secondary
            width="fit-content"
            style={{ marginRight: 'auto' }}
            text="Test connection"
            rightIcon={faPlug}
            onClick={testConnection}
          />
          <SaveButton
            form={form}
            onSaved={onSaved}
            {...(!isStored && { text: 'Create new sync setting', rightIcon: faPlus })}
          />
        </FormEnd>
      </TabBody>
    )
  }
