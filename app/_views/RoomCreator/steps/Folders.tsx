/*
 * Edits the folders of the room that is being made. It draws those in the shared form state and
 * adds further ones through the room's addFolder, which dispatches the new folder itself and
 * returns its id.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { Folder } from '~/_components/Room/Components'
import { Translate } from '~/_translate/Translate'
import type { NewRoom } from '../useNewRoom'
import { StepColumn, StepText } from './StepColumn'

/** Over the folders while there are many, else below them. */
const AddButton = styled(Button)({ position: 'sticky', bottom: '1rem', alignSelf: 'flex-end', marginTop: 'auto' })

export function Folders({ room: { form, state, dispatch, formOptions, formsFailure, addFolder } }: { room: NewRoom }) {
  // The folder added last by the button, and the one drawn without preventScroll. It is undefined
  // at first, and again if addFolder finds no form to build a folder from.
  const [addedId, setAddedId] = useState<string | number>()
  const context = { form, state, dispatch, formOptions }
  return (
    <StepColumn>
      <StepText as="p">
        <Translate id="room_creator_folder_form_blurb" />
      </StepText>
      <ReadFailure {...formsFailure} />
      {state.folders.map((folder) => (
        <Folder key={folder.id} folder={folder} context={context} preventScroll={folder.id !== addedId} />
      ))}
      <AddButton
        quaternary
        type="button"
        width="fit-content"
        leftIcon={faPlus}
        text={<Translate id="add_folder" />}
        onClick={() => setAddedId(addFolder())}
      />
    </StepColumn>
  )
}
