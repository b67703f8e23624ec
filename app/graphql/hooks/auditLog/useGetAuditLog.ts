import { NetworkStatus } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import type { GetAuditLogEntriesQuery, GetAuditLogInput } from '~/graphql/gql/generated'
import { GET_AUDIT_LOG_ENTIES } from '~/graphql/gql/src/auditLog/query/getAuditLogEntries'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

export type AuditLogEntry = NonNullable<
  NonNullable<GetAuditLogEntriesQuery['getAuditLogEntries']>['auditLogEntries']
>[number]

/** A page of what administrators have done, the newest first. While it loads, the rows of the last one stay. */
export function useGetAuditLog(input: GetAuditLogInput) {
  const { loading, error, data, previousData, networkStatus, refetch } = useQuery(GET_AUDIT_LOG_ENTIES, {
    variables: { input },
    fetchPolicy: 'cache-and-network',
  })
  const answer = data?.getAuditLogEntries
  const shown = answer ?? previousData?.getAuditLogEntries
  const log = useMemo(
    () => ({
      auditLogEntries: shown?.auditLogEntries?.map((entry) => ({ ...entry, logData: parseJSON(entry.logData) })) ?? [],
      totalEntryCount: shown?.totalEntryCount ?? 0,
    }),
    [shown],
  )
  /** The rows are those that were asked for, and nobody has asked for them anew. */
  const isAnswered = !!answer && networkStatus !== NetworkStatus.refetch
  return {
    loading,
    error,
    data: log,
    isAnswered,
    /** The next page begins after this entry. */
    nextCursor: isAnswered ? log.auditLogEntries.at(-1)?.id : undefined,
    refetch,
  }
}
