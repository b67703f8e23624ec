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

/** The like button's icon by its stored name: its outline, and filled for what the member likes. */
export function useLikeIcons(name: string): LikeIcons {
  const glyph = useGlyph(name === DEFAULT_LIKE_ICON ? '' : name) ?? heart
  return useMemo(() => ({ likeIcon: { glyph, type: 'regular' }, likedIcon: { glyph, type: 'solid' } }), [glyph])
}

/** The icons of a room's posts. */
export function useCustomLikeIconPlugin({ roomId = 0 }: { roomId?: number }) {
  const { data: plugins } = usePlugins({ type: PluginType.CustomLikeIcon })
  return useLikeIcons(findLikeIcon(plugins, roomId))
}
