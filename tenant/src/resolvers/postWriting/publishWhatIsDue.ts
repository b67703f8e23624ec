import type { TenantContext } from '../../context.ts'
import { timesOf } from '../../data/eventTimes.ts'
import { occurrencesOf } from '../../data/occurrences.ts'
import { now } from '../../now.ts'
import { makeSeries } from '../events/series.ts'
import { publish } from './publication.ts'

/** Scheduled posts come out when somebody asks the tenant for something after their time. */
export function publishWhatIsDue(tenant: TenantContext) {
  for (const post of tenant.data.posts)
    if (post.scheduledDraft && !post.deleted && (post.scheduledTime ?? 0) <= now()) {
      publish(tenant, post)
      const times = timesOf(post)
      if (times) makeSeries(tenant, post, occurrencesOf(times))
    }
}
