/*
 * Lays out the group dialog: name and type on top, then the fields that the chosen type needs,
 * then the buttons. The type is read from the shared form state, so choosing another one swaps the
 * middle part at once. Enter in the name field and the buttons at the end work from the same
 * saving description.
 */
import { Column } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { useSaveRecord } from '~/_components/RecordForm/useSaveRecord'
import { Translate } from '~/_translate/Translate'
import type { UserAttributeSource } from '~/types/typesIndex'
import { CancelAndSave } from './Components/CancelAndSave'
import { NameAndType } from './Components/NameAndType'
import { SyncForm } from './Components/SyncForm'
import { UserAttributesForm } from './Components/UserAttributesForm'
import { useGroupModalContext } from './Context/GroupModalContextProvider'
import { canSaveGroup } from './canSaveGroup'

/** What each type of group needs beside its name. */
const FormComponentMap: { [Type in UserAttributeSource]?: ComponentType } = {
  sync: SyncForm,
  userAttributes: UserAttributesForm,
}

export function CreateGroupModalContent({ closeModal }: { closeModal: () => void }) {
  const { form, isNew, state } = useGroupModalContext()
  // Types without an entry, such as local, give undefined, and nothing is drawn below the name.
  const TypeForm = FormComponentMap[state.type]
  const saving = {
    form,
    // A function, so that it judges the form's values when called, not those of this render.
    isSavable: () => canSaveGroup(form, isNew),
    savedText: <Translate id="group_changes_saved_confirm" />,
    onSaved: closeModal,
  }
  const { save } = useSaveRecord(saving)
  return (
    <Column gap={1}>
      <RecordFields form={form}>
        <Column gap={1}>
          <NameAndType onEnter={() => void save()} />
          {TypeForm && <TypeForm />}
        </Column>
      </RecordFields>
      <CancelAndSave saving={saving} closeModal={closeModal} />
    </Column>
  )
}
