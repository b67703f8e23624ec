import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import type { ComponentType } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { TabBody, TabFields } from '~/_components/TypeSettings/SettingsDialog'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import type { TypeSettingsFormProps } from '~/_components/TypeSettings/TypeSettingsForm'
import { useTypeSettings } from '~/_components/TypeSettings/useTypeSettings'
import type { AuthServerValues } from './useAuthServerForm'

interface ServerProps {
  form: RecordForm<AuthServerValues>
  isStored: boolean
  /** It was made a moment ago, and the tenant is still setting it up. */
  isFresh: boolean
  /** The new server has been stored, and the dialog goes on with it. */
  onMade: () => void
}
export interface AuthServerFormProps extends TypeSettingsFormProps, ServerProps {}

/** Puts around the form of a type what all of them have. */
export const withAuthServerSettingsSave = (Form: ComponentType<AuthServerFormProps>) =>
  function AuthServerSettings({ onSaved, ...server }: ServerProps & { onSaved: () => void }) {
    const { form, isStored } = server
    const { name, type, isSaving } = useStore(form, ({ values: { name, type }, isSaving }) => ({
      name,
      type,
      isSaving,
    }))
    const settings = useTypeSettings(form)
    return (
      <TabBody>
        <RecordFields form={form} isLeaving={() => false}>
          <TabFields inert={isSaving}>
            <SettingsFields>
              <Input label="Name" value={name} onChange={({ target }) => form.change(() => ({ name: target.value }))} />
            </SettingsFields>
            {type && <Form {...settings} {...server} />}
          </TabFields>
        </RecordFields>
        <FormEnd form={form}>
          {isStored ? (
            <SaveButton form={form} onSaved={onSaved} />
          ) : (
            <SaveButton form={form} text="Create new Auth Server" rightIcon={faPlus} onSaved={onSaved} />
          )}
        </FormEnd>
      </TabBody>
    )
  }
