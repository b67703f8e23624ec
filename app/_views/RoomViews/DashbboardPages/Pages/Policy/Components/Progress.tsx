/*
 * Hands the context's totals to the shared progress section, along with the names of the fields to
 * read.
 */
import { OverallProgress } from '~/_views/RoomViews/DashbboardPages/Pages/shared/OverallProgress'
import { usePolicyDashboardContext } from '../Context/PolicyDashboardContext'

/**
 * From the kind of tile to the field with its number.
 */
const tiles = { policies: 'policyCount', members: 'userCount' } as const

/** Its bar counts the policies that everybody has accepted. */
export const Progress = () => (
  <OverallProgress
    totals={usePolicyDashboardContext().totals}
    tiles={tiles}
    completed="totalCompleted"
    total="policyCount"
    labelId="complete_total_policy_desc"
  />
)
