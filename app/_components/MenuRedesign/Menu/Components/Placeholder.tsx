import { ContentLoader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { sidebarColors } from '~/_components/MenuRedesign/Shared/sidebarColors'
import { useTranslate } from '~/_translate/useTranslate'

// Drawn once for the page: the bars stay as they are until the menu comes.
const widths = Array.from({ length: 60 }, () => `${80 + Math.round(120 * Math.random())}px`)

const faint = (percent: number) => `color-mix(in srgb, var(--menu-text) ${percent}%, transparent)`

const StyledPlaceholder = styled('div')(({ theme: { color } }) => ({
  ...sidebarColors(color),
  height: '100%',
  overflow: 'hidden',
  background: 'var(--menu-background)',
  '& > div': { display: 'flex', alignItems: 'center', height: 33, paddingLeft: '1rem' },
  // the tenant may have given the menu any colour
  '& > div > span': {
    backgroundColor: faint(15),
    '&::after': { background: `linear-gradient(90deg, transparent, ${faint(20)}, transparent)` },
  },
}))

/** Stands in the menu's place while it loads. */
export const Placeholder = () => (
  <StyledPlaceholder role="img" aria-label={useTranslate({ id: 'loading', defaultText: 'Loading...' })}>
    {widths.map((width, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change
      <div key={row}>
        <ContentLoader secondary width={width} />
      </div>
    ))}
  </StyledPlaceholder>
)
