/*
 * Draws one figure of a dashboard as a tile: an icon, the number and its name. The type picks the
 * icon and the phrase from the tables, and the two lists below decide whether the number is
 * formatted as a duration and whether the icon is outlined.
 */
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { Icon } from 'kits/icons/iconIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { readableInk, styled, T3, T6 } from 'kits/settings-theme/themeIndex'
import { useFormatSecondsToString } from '~/_helpers/time/useFormatSecondsToString'
import { Translate } from '~/_translate/Translate'
import { OverviewStatType } from './OverviewStatType'
import { defaultTextMap, iconMap, labelMap } from './statTables'

const Tile = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  minWidth: '8rem',
  color: theme.color.neutral[600],
  textAlign: 'center',
  '& > .icon': { color: readableInk(theme.color.primary, theme), fontSize: '1.5rem' },
}))

const durations: OverviewStatType[] = [OverviewStatType.averageFirstResponse, OverviewStatType.avergeCloseTime]
/** Those who use nothing else have the icon of the others, outlined. */
const outlined: OverviewStatType[] = [OverviewStatType.desktopOnlyUsers, OverviewStatType.mobileOnlyUsers]

interface OverviewStatProps {
  type: OverviewStatType
  /** Of durations, the seconds. */
  count?: number
  /**
   * Puts a loader in place of the name only; the number above it is drawn meanwhile, as 0 if no
   * count came.
   */
  loading?: boolean
}

/** One number of a dashboard. */
export function OverviewStat({ type, count = 0, loading = false }: OverviewStatProps) {
  // Called for each tile, as hooks may not depend on a condition, though only durations use it: 90
  // is formatted for `averageFirstResponse`, but stays 90 for `posts`.
  const { format } = useFormatSecondsToString()
  const icon = iconMap[type]
  return (
    <Tile>
      <Icon
        icon={icon}
        iconComponent={outlined.includes(type) ? <GlyphDrawing glyph={glyphOf(icon)} type="regular" /> : undefined}
      />
      <T3>{durations.includes(type) ? format(count) : count}</T3>
      {loading ? (
        <Loader size={40} isRelative noPadding />
      ) : (
        <T6>
          {/* the server may know more types */}
          {labelMap[type] && (
            <Translate id={labelMap[type]} defaultText={defaultTextMap[type]} extraProps={{ smart_count: count }} />
          )}
        </T6>
      )}
    </Tile>
  )
}
