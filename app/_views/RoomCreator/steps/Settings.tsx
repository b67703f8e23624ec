/*
 * Offers the options of the room that is being made, its archiving and its default views. The
 * groups share one context, so a change in one of them reaches the others through the form's
 * state.
 */
import { AutoArchive, PostListDashboard, RoomOptionCheckboxes, RoomOptionGroup } from '~/_components/Room/Components'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import type { NewRoom } from '../useNewRoom'
import { StepColumn } from './StepColumn'

export function Settings({ room: { state, dispatch, viewOptions } }: { room: NewRoom }) {
  const { isAppAdmin } = useGetMyUserAdminLevel()
  // Spread last, so a key of viewOptions would win over state or dispatch.
  const context = { state, dispatch, ...viewOptions }
  return (
    <StepColumn>
      <RoomOptionCheckboxes context={context} isAdminOptionsVisible={isAppAdmin} />
      <RoomOptionGroup titleId="auto_archive_options">
        <AutoArchive context={context} />
      </RoomOptionGroup>
      <RoomOptionGroup titleId="pl_and_d_options">
        <PostListDashboard context={context} />
      </RoomOptionGroup>
    </StepColumn>
  )
}
