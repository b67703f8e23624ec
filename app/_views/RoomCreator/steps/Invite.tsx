/*
 * Lets the member choose the new room's owners and members. Both lists live in the shared form
 * state, so a choice is dispatched there and comes back through the props.
 */
import { Loader } from 'kits/loaders/loaderIndex'
import { InviteComponent } from '~/_components/Room/Components'
import type { RoomFieldContext } from '~/_components/Room/Form/useRoomForm'
import { Translate } from '~/_translate/Translate'
import { StepColumn } from './StepColumn'

interface InviteProps extends RoomFieldContext {
  /**
   * While true, the picker is inert and a loader stands below it.
   */
  isSaving: boolean
}

export const Invite = ({ state: { owners, members }, dispatch, isSaving }: InviteProps) => (
  <StepColumn>
    {/* the room is made of what was chosen before */}
    <div inert={isSaving}>
      <InviteComponent
        owners={owners}
        onOwnersChange={(owners) => dispatch({ type: 'setOwners', owners })}
        members={members}
        onMembersChange={(members) => dispatch({ type: 'setMembers', members })}
      />
    </div>
    {isSaving && <Loader size={40} isRelative text={<Translate id="creating_new_room" />} />}
  </StepColumn>
)
