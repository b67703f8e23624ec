/*
 * Lets the visibility of a room be chosen with two toggles, each with a hint on what it means. The
 * first function given to roomField picks the visibility out of the form state; the second draws
 * it and dispatches setVisibility.
 */
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { Hint } from '~/_components/FormElements/Hint'
import { RoomVisibility } from '~/_components/Room/Form/RoomFormState'
import { roomField } from '~/_components/Room/Form/roomField'
import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { Translate } from '~/_translate/Translate'

const Meaning = ({ id }: { id: string }) => (
  <Hint>
    <Translate id={id} />
  </Hint>
)

/** The switch between private and public. */
export const WhoCanSeeThisRoom = roomField(
  ({ state }) => ({ visibility: state.visibility }),
  ({ visibility, dispatch }) => {
    // Serves both toggles, so it relies on being called with the id of the one that was pressed.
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
    // The selection goes by place in the list: private gives 0, public gives 1.
    return (
      <FieldGroup>
        <ToggleContentView toggles={toggles} defaultSelected={toggles.findIndex(({ id }) => id === visibility)} />
      </FieldGroup>
    )
  },
)
