import { gql } from '@apollo/client'
import type { LocalState } from '@apollo/client/local-state'

/** What the client could answer by itself; no document asks for it yet. */
export const typeDefs = gql`
  type NetworkError {
    message: String
  }
  extend type Query {
    getErrors: [NetworkError]
  }
`
export const resolvers: LocalState.Resolvers = {}
