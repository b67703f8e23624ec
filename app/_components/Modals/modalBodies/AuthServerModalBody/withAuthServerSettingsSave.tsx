/*
 * Wraps the form of one server type in the name field, the save button and the frame of the
 * dialog. The values live in the `form` store handed in, which the name field, the inner form and
 * the button share, so a save covers what was changed in either place. The inner form gets its
 * settings through `useTypeSettings` and writes back the same way.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Input } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import type { ComponentType } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { TabBody, TabFields } from '~/_components/TypeSettings/SettingsDialog'
import type { TypeSettingsFormProps } from '~/_components/TypeSettings/TypeSettingsForm'
import { useTypeSettings } from '~/_components/TypeSettings/useTypeSettings'
import type { AuthServerValues } from './useAuthServerForm'

interface ServerProps {
  form: RecordForm<AuthServerValues>
  /**
   * Decides on the wording of the button here and, in the SAML form, on whether a save has to come
   * before the entity ID.
   */
  isStored: boolean
}
/**
 * Forms that just edit settings can be typed with `TypeSettingsFormProps` alone; the rest is for
 * those that save or read by themselves, or change the form directly.
 */
export interface AuthServerFormProps extends TypeSettingsFormProps, ServerProps {}

/** Puts around the form of a type what all of them have. */
export const withAuthServerSettingsSave = (Form: ComponentType<AuthServerFormProps>) =>
  function AuthServerSettings({ form, isStored, onSaved }: ServerProps & { onSaved: () => void }) {
    // A new server starts with the type '', and until one is chosen the name is the one field
    // shown.
    const { name, type } = useStore(form, ({ values: { name, type } }) => ({ name, type }))
    const settings = useTypeSettings(form)
    return (
      <TabBody>
        <RecordFields form={form} outlivesSave>
          <TabFields>
            <Input label="Name" value={name} onChange={({ target }) => form.change(() => ({ name: target.value }))} />
            {type && <Form {...settings} form={form} isStored={isStored} />}
          </TabFields>
        </RecordFields>
        <FormEnd form={form}>
          <SaveButton
            form={form}
            onSaved={onSaved}
            {...(!isStored && { text: 'Create new Auth Server', rightIcon: faPlus })}
          />
        </FormEnd>
      </TabBody>
    )
  }
