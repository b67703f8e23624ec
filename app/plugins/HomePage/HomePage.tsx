import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { ownValue } from 'kits/react-tools/ownValue'
import { styled } from 'kits/settings-theme/themeIndex'
import { withStyledBorderAndBackground } from '~/_components/HomeCard/withStyledBorderAndBackground'
import { componentTypeMap } from './components/componentTypeMap'
import type { HomePageLayout } from './HomePageLayout'
import { useHomePagePlugin } from './useHomePagePlugin'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1.5rem', padding: '0.5rem 0' })

const useLayout = (): HomePageLayout => useHomePagePlugin().data[0]?.typeSpecificProps ?? {}

function PlainHomePage() {
  const { content } = useLayout()
  return (
    <Column>
      {content?.map(({ id, type, props }) => {
        const Component = ownValue(componentTypeMap, type)
        return (
          Component && (
            <ErrorBoundary key={id}>
              <Component {...props} />
            </ErrorBoundary>
          )
        )
      })}
    </Column>
  )
}

const HomePageWithBackground = withStyledBorderAndBackground(PlainHomePage)

/** The home page that an administrator has composed. */
export default function HomePage() {
  const { background } = useLayout()
  return background ? <HomePageWithBackground color={background.color} /> : <PlainHomePage />
}
