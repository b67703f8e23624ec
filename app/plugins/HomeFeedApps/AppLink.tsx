import { styled } from 'kits/settings-theme/themeIndex'
import { AppFace, AppTile } from '~/_components/AppLinks/AppTile'
import { TargetLink } from '~/_components/MenuRedesign/Menu/Components/NodeTypes/TargetLink'
import type { MenuItem } from '~/graphql/hooks/menu'

const Target = styled(TargetLink)(({ theme: { color } }) => ({
  display: 'block',
  height: '100%',
  borderRadius: 'inherit',
  color: color.neutral[700],
  textDecoration: 'none',
  '&:focus-visible': { outline: `2px solid ${color.neutral[600]}` },
  '@media (hover: hover)': { '&:hover': { background: color.neutral[50] } },
}))

/** A tile above the home feed, which opens its link. */
export const AppLink = ({ link: { href, iconUrl, svgIcon, value } }: { link: MenuItem }) => (
  <AppTile>
    <Target href={href}>
      <AppFace {...{ iconUrl, svgIcon, value }} />
    </Target>
  </AppTile>
)
