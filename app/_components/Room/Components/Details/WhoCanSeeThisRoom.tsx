import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { T7 } from 'kits/settings-theme/themeIndex'
import { RoomVisibility } from '~/_components/Room/Form/RoomFormState'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { Translate } from '~/_translate/Translate'

const Meaning = ({ id }: { id: string }) => (
  <T7 as="div">
    <Translate id={id} />
  </T7>
)

export function WhoCanSeeThisRoom({ context: { state, dispatch } }: { context: RoomFieldContext }) {
  const choose = (visibility: RoomVisibility) => dispatch({ type: 'setVisibility', visibility })
  const toggles = [
    {
      id: RoomVisibility.private,
      label: <Translate id="private_loop" />,
      component: <Meaning id="loop_private_descrip" />,
      onClick: choose,
    },
    {
      id: RoomVisibility.public,
      label: <Translate id="public_loop" />,
      component: <Meaning id="public_loop_descrip" />,
      onClick: choose,
    },
  ]
  return (
    <FieldGroup>
      <ToggleContentView toggles={toggles} defaultSelected={state.visibility === RoomVisibility.private ? 0 : 1} />
    </FieldGroup>
  )
}
