import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'

/** The addresses of a stream's files with their tokens, by the part before these: playlists name them without. */
export const getHlsFilesMap = ({ hlsFiles }: VideoProperties) =>
  new Map(hlsFiles?.flat().map((address) => [address.split('?', 1)[0]!, address]))
