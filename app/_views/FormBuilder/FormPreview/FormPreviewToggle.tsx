import { ModeTypes } from '~/_components/Post/PostContext/types'
import { ToggleContextProvider, ToggleHeader } from '~/_components/Toggles'
import { Translate } from '~/_translate/Translate'
import { useFormBuilderContext, useShownForm } from '../FormBuilderContext'

const modes: ModeTypes[] = [ModeTypes.edit, ModeTypes.view, ModeTypes.search]

/** Shows the form to who writes a post, who reads it, or who searches for it. */
export function FormPreviewToggle() {
  const { setModeType } = useFormBuilderContext()
  const modeType = useShownForm(({ modeType }) => modeType)
  return (
    <ToggleContextProvider defaultSelected={modes.indexOf(modeType)}>
      <ToggleHeader
        variant="fullWidth"
        toggles={modes.map((id) => ({ id, label: <Translate id={id} />, onClick: setModeType }))}
      />
    </ToggleContextProvider>
  )
}
