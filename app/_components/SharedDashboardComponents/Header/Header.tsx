import { Icon } from 'kits/icons/iconIndex'
import { cardShadow, readableInk, styled, T4 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import type { DashboardPageType } from './DashboardPageType'
import { typeIconMap } from './typeIconMap'

/** Banner and content share one place, which grows with either. */
const Block = styled('header')(({ theme }) => ({
  position: 'relative',
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  '& > *': { gridArea: '1 / 1' },
  borderRadius: '0.375rem 0.375rem 0 0',
  background: theme.color.neutral[50],
}))
/** Has its place before it comes; pictures of another shape are cut to it. */
const Banner = styled('img')(({ theme }) => ({
  alignSelf: 'stretch',
  width: '100%',
  minHeight: '7rem',
  aspectRatio: '1200 / 260',
  objectFit: 'cover',
  borderRadius: '0.375rem',
  background: theme.color.neutral[400],
}))
const Content = styled('div', { shouldForwardProp: (name) => name !== 'fullScreen' })<{ fullScreen: boolean }>(
  ({ fullScreen }) => ({
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    gap: '0.25rem',
    padding: fullScreen ? '0.5rem' : '0.5rem var(--dashboard-inset, 6rem)',
    '@media (max-width: 1340px)': { padding: '0.5rem' },
  }),
)
const IconBox = styled('div', { shouldForwardProp: (name) => name !== 'isSquare' })<{ isSquare: boolean }>(
  ({ theme, isSquare }) => ({
    display: 'flex',
    justifyContent: 'center',
    width: 'fit-content',
    minWidth: '2.5rem',
    height: '2.5rem',
    overflow: 'hidden',
    borderRadius: isSquare ? '0.375rem' : '50%',
    background: theme.color.white,
    color: readableInk(theme.color.primary, theme),
    boxShadow: cardShadow(theme),
  }),
)
const Label = styled(T4)(({ theme }) => ({
  padding: '0.25rem 0.5rem',
  border: '2px solid transparent',
  borderRadius: '0.375rem',
  background: theme.color.neutral[500],
  color: theme.color.white,
  overflowWrap: 'anywhere',
  // sets it off from the banner; tenants that leave out the ground in their own style need one there all the same
  'img ~ * &': { borderColor: theme.color.neutral[50], '--ground-on-banner': theme.color.neutral[50] },
}))

export interface HeaderProps {
  /** Chooses the icon. Administrators can hide icon and label for each type. */
  type: DashboardPageType
  label: ReactNode
  /** In place of the type's icon. */
  iconComponent?: ReactNode
  /** Stands under the label, or in a corner. */
  extraProps?: ReactNode
  /** A picture's address. */
  bannerIcon?: string
  /** "square", else round. */
  iconShape?: string
  /** Leaves little space beside the content. */
  fullScreen?: boolean
  /** Whether the label is the title of the whole screen, with none above it. */
  isTitle?: boolean
}

/** The top of every dashboard: what it is about, over its picture if it has one. */
export function Header({
  type,
  label,
  iconComponent,
  extraProps,
  bannerIcon = '',
  iconShape = 'square',
  fullScreen = false,
  isTitle = false,
}: HeaderProps) {
  return (
    <Block style={{ minHeight: bannerIcon || fullScreen ? undefined : '8.125rem' }}>
      {bannerIcon && <Banner src={bannerIcon} alt="" />}
      <Content fullScreen={fullScreen}>
        <ShowHideWrapper id={`dashboard-header-icon-${type}`} variant="inner">
          <IconBox isSquare={iconShape === 'square'}>{iconComponent ?? <Icon icon={typeIconMap[type]} />}</IconBox>
        </ShowHideWrapper>
        <ShowHideWrapper id={`dashboard-header-label-${type}`} variant="inner">
          <Label as={isTitle ? 'h1' : 'h2'}>{label}</Label>
        </ShowHideWrapper>
        {extraProps}
      </Content>
    </Block>
  )
}
