import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'

export type Caption = NonNullable<VideoProperties['subtitles']>[number]
interface CaptionTrack extends Caption {
  key: number
}

/**
 * Gives a film's new captions the keys of those before that they go on as: what a member has switched on stays on. When one
 * has gone and another has come, it was renamed.
 */
export function followTracks(before: CaptionTrack[], captions: Caption[]): CaptionTrack[] {
  const left = [...before]
  const take = (index: number) => (index < 0 ? undefined : left.splice(index, 1)[0]?.key)
  const kept = captions.map(({ type }) => take(left.findIndex((track) => track.type === type)))
  const newKey = Math.max(0, ...before.map(({ key }) => key)) + 1
  return captions.map((caption, index) => ({ ...caption, key: kept[index] ?? take(0) ?? newKey + index }))
}
