import { faHeart as outlinedHeart } from '@fortawesome/free-regular-svg-icons/faHeart'
import { faHeart } from '@fortawesome/free-solid-svg-icons/faHeart'
import type { Glyph, GlyphDrawingProps } from 'kits/icons/glyphs/GlyphDrawing'
import { useGlyph } from 'kits/icons/glyphs/useGlyph'
import { useMemo } from 'react'
import { type Plugin, PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { enumeration } from '~/types/enumeration'

export const VisibilityType = enumeration('all', 'room')

export const DEFAULT_LIKE_ICON = 'faHeart'
// part of the code: nearly every tenant has it
const [width, height, , , filled] = faHeart.icon
const heart: Glyph = [width, height, String(filled), String(outlinedHeart.icon[4])]

/** A plugin of the room itself comes before those of all rooms, of which the last one counts. */
export function findLikeIcon(plugins: Pick<Plugin, 'typeSpecificProps'>[], roomId: number): string {
  const settings = plugins.map(({ typeSpecificProps }) => typeSpecificProps ?? {})
  const found =
    settings.find(
      ({ visibility, roomId: ofPlugin }) =>
        visibility === VisibilityType.room && Number.parseInt(ofPlugin ?? '0', 10) === roomId,
    ) ?? settings.findLast(({ visibility }) => visibility === VisibilityType.all)
  return found?.faIcon || DEFAULT_LIKE_ICON
}

interface LikeIcons {
  likeIcon: GlyphDrawingProps
  likedIcon: GlyphDrawingProps
}

/** The like button's icon in a room: its outline, and filled for what the member likes. */
export function useCustomLikeIconPlugin({ roomId = 0 }: { roomId?: number }): LikeIcons {
  const { data: plugins } = usePlugins({ type: PluginType.CustomLikeIcon })
  const name = findLikeIcon(plugins, roomId)
  const glyph = useGlyph(name === DEFAULT_LIKE_ICON ? '' : name) ?? heart
  return useMemo(() => ({ likeIcon: { glyph, type: 'regular' }, likedIcon: { glyph, type: 'solid' } }), [glyph])
}
