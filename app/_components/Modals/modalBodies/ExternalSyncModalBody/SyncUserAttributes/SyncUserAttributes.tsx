import { Button } from 'kits/buttons/buttonIndex'
import { useKept } from 'kits/react-tools/useKept'
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { useRedirectToProfileForm } from '~/_components/ProfileAttributeDropdown/useRedirectToProfileForm'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { clearOfButtons } from '~/_components/RecordForm/FormButtons'
import { FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { TabBody } from '~/_components/TypeSettings/SettingsDialog'
import { isIncompleteMapping, type MappingValues } from '../syncValues'
import { AddSyncUserAttribute } from './AddSyncUserAttribute'
import { SyncUserAttribute } from './SyncUserAttribute'

const Rows = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', ...clearOfButtons })
const Missing = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.5rem',
  marginRight: 'auto',
})

interface SyncUserAttributesProps {
  form: RecordForm<MappingValues>
  syncSettingsName: string
  onSaved: () => void
}

/** Which attribute of the directory fills which field of the profile. */
export function SyncUserAttributes({ form, syncSettingsName, onSaved }: SyncUserAttributesProps) {
  const { userAttributes, isSaving } = useStore(form, ({ values, isSaving }) => ({ ...values, isSaving }))
  const { redirectToProfileForm } = useRedirectToProfileForm()
  const { enqueueSnackbar } = useSnackbar()
  const suppressionList = useKept(userAttributes.map(({ profileFormKey }) => profileFormKey))
  const onUpdate = useCallback(
    (id: string, { key, value }: { key: string; value: string | boolean }) =>
      form.change(({ userAttributes }) => ({
        userAttributes: userAttributes.map((each) => (each.id === id ? { ...each, [key]: value } : each)),
      })),
    [form],
  )
  const onRemove = useCallback(
    (id: string) =>
      form.change(({ userAttributes }) => ({ userAttributes: userAttributes.filter((each) => each.id !== id) })),
    [form],
  )
  const add = () =>
    form.change(({ userAttributes }) => ({
      userAttributes: [
        ...userAttributes,
        { id: crypto.randomUUID(), profileFormKey: '', syncKey: '', required: false, custom: false },
      ],
    }))
  const tell = () => {
    enqueueSnackbar(`Successfully updated user profile mappings for "${syncSettingsName}"`)
    onSaved()
  }
  return (
    <TabBody>
      <RecordFields form={form} isLeaving={() => false}>
        <Rows inert={isSaving}>
          {userAttributes.map((userAttribute) => (
            <SyncUserAttribute key={userAttribute.id} {...{ userAttribute, suppressionList, onUpdate, onRemove }} />
          ))}
          <AddSyncUserAttribute showAddButton={!userAttributes.some(isIncompleteMapping)} onAdd={add} />
        </Rows>
      </RecordFields>
      <FormEnd form={form}>
        <Missing>
          Missing attribute ?
          <Button
            type="button"
            secondary
            width="fit-content"
            text="Update profile form"
            onClick={redirectToProfileForm}
          />
        </Missing>
        <SaveButton form={form} onSaved={tell} />
      </FormEnd>
    </TabBody>
  )
}
