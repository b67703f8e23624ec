import { type ApolloCache, gql, type TypedDocumentNode } from '@apollo/client'
import { useFragment } from '@apollo/client/react'
import { omitBy } from 'es-toolkit'
import { useMemo } from 'react'

/** What the server tells of a film beside its file. */
export interface VideoProperties {
  /** The server is still at work on it; true also when the answer doesn't say. */
  processing?: boolean | number | null
  width?: number | string
  height?: number | string
  /** The address of the stream's playlist. */
  hlsUrl?: string
  /** The addresses of the stream's files, with tokens that expire. */
  hlsFiles?: string[][]
  thumbnails?: string[]
  /** What players can show, by language or label. */
  subtitles?: { type: string; file: string }[]
}

const VIDEO_PROPERTIES: TypedDocumentNode<{ typeSpecificProps?: VideoProperties }> = gql`
  fragment videoProperties on Attachment {
    typeSpecificProps
  }
`

/** For an answer that passes the cache: what it tells of films that are known there is the newest. */
export function tellOfFilms(cache: ApolloCache, files: readonly { id: number; typeSpecificProps?: unknown }[]) {
  for (const { id, typeSpecificProps } of files)
    if (typeSpecificProps)
      cache.modify({
        id: cache.identify({ __typename: 'Attachment', id }),
        fields: { typeSpecificProps: () => typeSpecificProps },
      })
}

const nothing: VideoProperties = {}
/** Some servers write null for what there isn't. With `processing` that says that the film is ready. */
const isMissing = (value: unknown, name: string) => value === null && name !== 'processing'

/** The newest that any answer has told of a film: posts keep copies in their fields, and some are old. */
export function useVideoProperties(attachmentId: number, copy?: VideoProperties | null): VideoProperties {
  const { data } = useFragment({
    fragment: VIDEO_PROPERTIES,
    from: { __typename: 'Attachment', id: attachmentId },
  })
  const newest = (data.typeSpecificProps as VideoProperties | undefined) ?? copy ?? nothing
  return useMemo(() => omitBy(newest, isMissing), [newest])
}
