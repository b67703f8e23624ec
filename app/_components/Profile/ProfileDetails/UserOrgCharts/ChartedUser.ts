import type { GetUserOrgChartsQuery } from '~/graphql/gql/generated'

type Chart = NonNullable<GetUserOrgChartsQuery['getUserOrgCharts']>

/** A manager or a direct report. */
export type ChartedUser = NonNullable<Chart['directManagerUsers']>[number]
