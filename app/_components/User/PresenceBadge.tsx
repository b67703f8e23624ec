/*
 * Draws the sign of a member's presence. A status found in the icon map becomes a glyph with a
 * translated name and a tooltip; any other, a missing one included, becomes a plain dot coloured
 * by whether the member is online. Both kinds get their colours as CSS custom properties through
 * the same style.
 */
import { Tooltip } from 'kits/content/Tooltip'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { type Theme, useTheme } from 'kits/settings-theme/themeIndex'
import { type CSSProperties, useState } from 'react'
import { useTranslation } from '~/_translate/TranslationContext'
import { statusToIconMap, tooltipTitleMap } from './presence'

/** The colour of a sign and that of what is cut out of it. */
function colorsOf(status: string, { primary, primaryText, white, neutral, ...color }: Theme['color']) {
  if (status === 'busy') return [color.derivedSecondary, color.derivedSecondaryText]
  if (status === 'offline_mobile') return [primary, white]
  return status === 'away' || status === 'offline' ? [neutral[300], white] : [primary, primaryText]
}

const shapes: Partial<Record<string, string>> = {
  offline_mobile: 'framed',
  phone_call: 'on-disc',
  video_call: 'on-disc',
}

interface PresenceBadgeProps {
  status?: string
  /** Colours the dot that stands in for a status without an icon. */
  isOnline: boolean
}

export function PresenceBadge({ status = '', isOnline }: PresenceBadgeProps) {
  const { color } = useTheme()
  const { translate } = useTranslation()
  // The tooltip is mounted already open, so this alone decides whether it shows; the pointer
  // leaving and the tooltip's own wish to close both reset it.
  const [isPointedAt, setPointedAt] = useState(false)
  const icon = statusToIconMap.get(status)
  // With an icon the status picks the colours and `isOnline` has no say. Without one it is the
  // reverse: an unknown status while online gets the primary colour, otherwise the light neutral.
  const [main, inside] = colorsOf(icon ? status : isOnline ? 'online' : 'offline', color)
  const style = {
    '--presence-color': main,
    '--presence-inside': inside,
    '--presence-page': color.white,
  } as CSSProperties
  // Has to stay below the hooks, which must run in the same order on each render.
  if (!icon) return <span className="presence presence-dot" style={style} />

  const title = translate(`presence_${status}`, { _: tooltipTitleMap.get(status) })
  return (
    <span
      role="img"
      aria-label={title}
      className="presence"
      style={style}
      onPointerEnter={() => setPointedAt(true)}
      onPointerLeave={() => setPointedAt(false)}
    >
      <span className={`presence-sign ${shapes[status] ?? ''}`}>
        <GlyphDrawing glyph={glyphOf(icon)} />
      </span>
      {/* a waiting tooltip costs ten times as much as the avatar */}
      {isPointedAt && (
        <Tooltip open title={title} onClose={() => setPointedAt(false)}>
          <span className="presence-anchor" />
        </Tooltip>
      )}
    </span>
  )
}
