import { gql } from '~/graphql/gql/gql'

export const GET_AUDIT_LOG_ENTIES = gql<'GetAuditLogEntries'>`
  query GetAuditLogEntries($input: GetAuditLogInput!) {
    getAuditLogEntries(input: $input) {
      auditLogEntries {
        id
        userId
        action
        object
        logData
        timestamp
      }
      totalEntryCount
    }
  }
`
