/*
 * Reads the profit centres that match an email and a search text, in pages of 30 unless the caller
 * asks for another size.
 */
import type { GetWendrelProfitCentersQuery } from '~/graphql/gql/generated'
import { GET_WENDREL_PROFIT_CENTERS } from '~/graphql/gql/src/miniApps/query/getWendrelProfitCenters'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'

type Answer = NonNullable<GetWendrelProfitCentersQuery['getWendrelProfitCenters']>
export type ProfitCenter = NonNullable<Answer['profitCenters']>[number]

const PROFIT_CENTER_PAGE_SIZE = 30
/**
 * One array for all renders, so that `data` keeps its identity while there is no answer, and
 * effects that depend on it don't run again.
 */
const none: ProfitCenter[] = []

interface ProfitCentersOptions {
  email: string
  search?: string
  pageSize?: number
}

/** The profit centres on whose behalf a member can confirm something. */
export function useWendrelProfitCenters({
  email,
  search = '',
  pageSize = PROFIT_CENTER_PAGE_SIZE,
}: ProfitCentersOptions) {
  const { answer, ...list } = usePagedQuery(GET_WENDREL_PROFIT_CENTERS, {
    input: { email, search, pageSize },
    list: 'profitCenters',
  })
  return { data: answer?.profitCenters ?? none, ...list }
}
