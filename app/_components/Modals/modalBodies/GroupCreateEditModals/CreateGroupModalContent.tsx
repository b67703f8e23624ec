import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'
import { clearOfButtons } from '~/_components/RecordForm/FormButtons'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import type { UserAttributeSource } from '~/types/typesIndex'
import { CancelAndSave } from './Components/CancelAndSave'
import { NameAndType } from './Components/NameAndType'
import { SyncForm } from './Components/SyncForm'
import { UserAttributesForm } from './Components/UserAttributesForm'
import { useGroupModalContext } from './Context/GroupModalContextProvider'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })
const Fields = styled(Column)(clearOfButtons)

/** What each type of group needs beside its name. */
const FormComponentMap: { [Type in UserAttributeSource]?: ComponentType } = {
  sync: SyncForm,
  userAttributes: UserAttributesForm,
}

export function CreateGroupModalContent({ closeModal }: { closeModal: () => void }) {
  const { form, state } = useGroupModalContext()
  const isSaving = useStore(form, ({ isSaving }) => isSaving)
  const TypeForm = FormComponentMap[state.type]
  return (
    <Column>
      <RecordFields form={form}>
        {/* the dialog goes with the save, and with it what is entered meanwhile */}
        <Fields inert={isSaving}>
          <NameAndType />
          {TypeForm && <TypeForm />}
        </Fields>
      </RecordFields>
      <CancelAndSave closeModal={closeModal} />
    </Column>
  )
}
