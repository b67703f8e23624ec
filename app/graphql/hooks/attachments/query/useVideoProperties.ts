import { gql, type TypedDocumentNode } from '@apollo/client'
import { useFragment } from '@apollo/client/react'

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

/** The newest that any answer has told of a film: posts keep copies in their fields, and some are old. */
export function useVideoProperties(attachmentId: number, copy?: VideoProperties | null): VideoProperties {
  const { data } = useFragment({
    fragment: VIDEO_PROPERTIES,
    from: { __typename: 'Attachment', id: attachmentId },
  })
  return (data.typeSpecificProps as VideoProperties | undefined) ?? copy ?? {}
}
