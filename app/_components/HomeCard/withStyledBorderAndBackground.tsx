import { useSettings } from 'kits/settings-theme/settingsIndex'
import { cardShadow, darkTheme, readColor, styled, ThemeProvider, useTheme } from 'kits/settings-theme/themeIndex'
import { type ComponentType, useMemo } from 'react'

/** As high as its pane, and higher where the content needs it. */
const Pane = styled('div')({ position: 'relative', display: 'flex', minHeight: '100%' })
const Column = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  width: '100%',
  color: theme.color.neutral[600],
}))
const Card = styled('div')(({ theme }) => ({
  flexGrow: 1,
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: '50rem',
  marginBottom: '0.5rem',
  padding: '3rem 0.5rem 0.5rem',
  borderRadius: '0.375rem',
  backgroundColor: theme.color.white,
  boxShadow: cardShadow(theme),
}))

/**
 * A card of its own colour is the same on a dark page, and so is what stands on it. The tenant's colours may not be
 * readable there: that of the text takes their place.
 */
function useCardTheme(color: ReturnType<typeof readColor>) {
  const pageTheme = useTheme()
  const { theme } = useSettings().settings
  const { hexString: ground, contrast: ink } = color ?? {}
  return useMemo(() => {
    if (!ground || !ink) return pageTheme
    const basis = ink === '#ffffff' ? darkTheme(theme) : theme
    const colors = { primary: ink, primaryText: ground, derivedSecondary: ink, derivedSecondaryText: ground }
    const neutral = { ...basis.color.neutral, 200: `color-mix(in srgb, ${ink} 35%, ${ground})` } // lines show on any ground
    return { ...basis, color: { ...basis.color, ...colors, neutral } }
  }, [pageTheme, theme, ground, ink])
}

interface CardProps {
  /** White without one. */
  color?: string
  /** Without its card the element stays the same one, with all that it holds. */
  hasCard?: boolean
}

/** Puts an element on the card that every home page stands on. */
export const withStyledBorderAndBackground = <Props extends object>(Content: ComponentType<Props>) =>
  function HomeCard({ hasCard = true, ...props }: Props & CardProps) {
    const color = readColor(props.color)
    const bare = hasCard ? undefined : { display: 'contents' }
    const painted = color && {
      backgroundColor: color.hexString,
      color: color.contrast,
      // Pages in frames bring black text: a light card shines through them.
      colorScheme: color.contrast === '#ffffff' ? 'dark' : 'light',
    }
    return (
      <ThemeProvider theme={useCardTheme(color)}>
        <Pane style={bare}>
          <Column style={bare}>
            <Card style={bare ?? painted}>
              <Content {...(props as unknown as Props)} />
            </Card>
          </Column>
        </Pane>
      </ThemeProvider>
    )
  }
