import { IconImageSvgPreview, type SvgIconRecord, useAdjustedSvgIcon } from 'kits/icons/iconIndex'
import { cardShadow, styled, T7 } from 'kits/settings-theme/themeIndex'

/** The square that an app is shown in. */
export const AppTile = styled('div')(({ theme }) => ({
  position: 'relative',
  flex: 'none',
  boxSizing: 'border-box',
  width: '7rem',
  height: '7rem',
  borderRadius: 6,
  background: theme.color.white,
  boxShadow: cardShadow(theme),
}))
const Face = styled('span')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: '0.25rem',
  boxSizing: 'border-box',
  height: '100%',
  padding: '0.5rem',
})
const Name = styled(T7)({
  width: '100%',
  overflow: 'hidden',
  textAlign: 'center',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
})

export interface AppFaceProps {
  iconUrl?: string | null
  /** Shown instead of the image. */
  svgIcon?: SvgIconRecord | null
  /** The app's name. */
  value?: string | null
}

export const AppFace = ({ iconUrl, svgIcon, value }: AppFaceProps) => (
  <Face title={value ?? undefined}>
    <IconImageSvgPreview src={iconUrl} size={152} svgIcon={useAdjustedSvgIcon({ svgIcon })} />
    <Name>{value}</Name>
  </Face>
)
