import { useStore } from 'kits/react-tools/useStore'
import { Column, styled } from 'kits/settings-theme/themeIndex'
import { useSavedToast } from 'kits/toasts/toastIndex'
import type { ComponentType } from 'react'
import { clearOfButtons } from '~/_components/RecordForm/FormButtons'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { Translate } from '~/_translate/Translate'
import type { UserAttributeSource } from '~/types/typesIndex'
import { CancelAndSave } from './Components/CancelAndSave'
import { NameAndType } from './Components/NameAndType'
import { SyncForm } from './Components/SyncForm'
import { UserAttributesForm } from './Components/UserAttributesForm'
import { useGroupModalContext } from './Context/GroupModalContextProvider'
import { canSaveGroup } from './canSaveGroup'

const Fields = styled(Column)(clearOfButtons)

/** What each type of group needs beside its name. */
const FormComponentMap: { [Type in UserAttributeSource]?: ComponentType } = {
  sync: SyncForm,
  userAttributes: UserAttributesForm,
}

export function CreateGroupModalContent({ closeModal }: { closeModal: () => void }) {
  const { form, isNew, state } = useGroupModalContext()
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  const TypeForm = FormComponentMap[state.type]
  const { tellSaved } = useSavedToast()

  async function save() {
    form.collect()
    if (!canSaveGroup(form, isNew) || !(await form.save())) return
    tellSaved(<Translate id="group_changes_saved_confirm" />)
    closeModal()
  }
  return (
    <Column gap={1}>
      <RecordFields form={form}>
        {/* the dialog goes with the save, and with it what is entered meanwhile */}
        <Fields inert={isSaving}>
          <NameAndType onEnter={() => void save()} />
          {TypeForm && <TypeForm />}
        </Fields>
      </RecordFields>
      <CancelAndSave closeModal={closeModal} save={save} />
    </Column>
  )
}
