import { screen } from '@testing-library/react'
import type { Tenant } from 'tenant/src/tenant'
import { cutLine } from './cutLine'
import { loseAnswer } from './loseAnswer'

/** Changes something by this operation, whose answer gets lost. If the line is down after it, members read so until then. */
export async function changeUnanswered(tenant: Tenant, name: string, isDown: boolean, change: () => Promise<void>) {
  const mend = isDown ? cutLine(tenant, name) : loseAnswer(tenant, name)
  await change()
  if (!mend) return
  await screen.findByText(/can’t be reached/)
  mend()
}
