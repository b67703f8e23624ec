import type { UpdatePostInput, UpdatePrivatePostInput } from '~/graphql/gql/generated'

/** What writing a post sends; `content` has the parts that were changed, as the editor holds them. */
export type PostInput = Omit<UpdatePostInput, 'content'> & { content?: object }
export type PrivatePostInput = Omit<UpdatePrivatePostInput, 'content'> & { content?: object }

export interface SendOptions {
  /** The page may go before the answer comes. */
  keepalive?: boolean
}

/** What browsers still send of a page that has gone is 64 kB at most, all requests together. */
const LAST_WORDS = 50_000
export const fitsLastWords = (content?: object) => new Blob([JSON.stringify(content ?? {})]).size <= LAST_WORDS

/** A request that is too long to outlive its page is sent as any other: so it at least leaves. */
export const contextOf = ({ keepalive }: SendOptions = {}, content?: object) =>
  keepalive && fitsLastWords(content) ? { fetchOptions: { keepalive } } : undefined
