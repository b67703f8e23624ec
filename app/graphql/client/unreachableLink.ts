import { ApolloLink, Observable } from '@apollo/client'
import { HttpError } from 'kits/http/HttpError'

/** Stands where the settings name no usable address: each operation fails as it would on a dead network. */
export const unreachableLink = new ApolloLink(
  () => new Observable((observer) => observer.error(new HttpError('The settings name no GraphQL server'))),
)
