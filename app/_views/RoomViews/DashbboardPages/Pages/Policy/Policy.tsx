/*
 * Draws the policy page as one room page, with progress, filters and members below each other, all
 * inside the provider that the wrapper puts around them.
 */
import { RoomPage } from '../RoomPage'
import { Filters } from './Components/Filters'
import { Members } from './Components/Members'
import { Progress } from './Components/Progress'
import { withPolicyDashboardContextProvider } from './Context/PolicyDashboardContext'

/** How far the room's members have accepted its policies. */
export const Policy = withPolicyDashboardContextProvider(function Policy() {
  return (
    <RoomPage type="policy" labelId="policy">
      <Progress />
      <Filters />
      <Members />
    </RoomPage>
  )
})
