import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import { clearOfButtons } from '~/_components/RecordForm/FormButtons'
import { FormEnd, SaveButton } from '~/_components/RecordForm/FormEnd'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { TabBody } from '~/_components/TypeSettings/SettingsDialog'
import { type ExclusionRule, type ExclusionValues, isIncompleteRule } from '../syncValues'
import { SyncUserExclusionOption } from './SyncUserExclusionOption'

const Rows = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', ...clearOfButtons })

interface SyncUserExclusionOptionsProps {
  form: RecordForm<ExclusionValues>
  onSaved: () => void
}

/** Whom of the directory the synchronisation leaves out. */
export function SyncUserExclusionOptions({ form, onSaved }: SyncUserExclusionOptionsProps) {
  const { userExclusionOptions, isSaving } = useStore(form, ({ values, isSaving }) => ({ ...values, isSaving }))
  const { enqueueSnackbar } = useSnackbar()
  const changeRules = (update: (rules: ExclusionRule[]) => ExclusionRule[]) =>
    form.change(({ userExclusionOptions }) => ({ userExclusionOptions: update(userExclusionOptions) }))
  const tell = () => {
    enqueueSnackbar('Successfully updated user exclusion options')
    onSaved()
  }
  return (
    <TabBody>
      <RecordFields form={form} isLeaving={() => false}>
        <Rows inert={isSaving}>
          {userExclusionOptions.map((option) => (
            <SyncUserExclusionOption
              key={option.id}
              option={option}
              isInvalid={isIncompleteRule(option)}
              onUpdate={(change) =>
                changeRules((rules) => rules.map((each) => (each.id === option.id ? { ...each, ...change } : each)))
              }
              onRemove={() => changeRules((rules) => rules.filter(({ id }) => id !== option.id))}
            />
          ))}
          {!userExclusionOptions.some(isIncompleteRule) && (
            <Button
              type="button"
              tertiary
              width="fit-content"
              text="Add user exclusion option"
              rightIcon={faPlus}
              onClick={() =>
                changeRules((rules) => [...rules, { id: crypto.randomUUID(), type: '', matchType: '', rule: '' }])
              }
            />
          )}
        </Rows>
      </RecordFields>
      <FormEnd form={form}>
        <SaveButton form={form} onSaved={tell} />
      </FormEnd>
    </TabBody>
  )
}
