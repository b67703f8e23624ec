import type { UpdatePostInput, UpdatePrivatePostInput } from '~/graphql/gql/generated'

/** What writing a post sends; `content` has the parts that were changed, as the editor holds them. */
export type PostInput = Omit<UpdatePostInput, 'content'> & { content?: object }
export type PrivatePostInput = Omit<UpdatePrivatePostInput, 'content'> & { content?: object }

export interface SendOptions {
  /** The page may go before the answer comes: then the request has at most 64 kB. */
  keepalive?: boolean
}
export const contextOf = ({ keepalive }: SendOptions = {}) => (keepalive ? { fetchOptions: { keepalive } } : undefined)
