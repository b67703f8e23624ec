/*
 * Builds the workbench page from the files in its sections folder. The glob yields a loader per
 * file, from which a name and a lazily loaded component are made once, as the module loads.
 * Rendering then picks the sections that fit the route and gives each its own path through
 * context.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { CardLoader } from 'kits/loaders/loaderIndex'
import { useRouteParams } from 'kits/router/Switch'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'
import { Link } from 'react-router'
import { useAppSettingsChangedSubscription } from '~/graphql/hooks/settings/subscriptions/useAppSettingsChangedSubscription'
import { SectionPath } from './Section'

const Page = styled('main')(({ theme }) => ({
  boxSizing: 'border-box',
  height: '100vh',
  overflowY: 'auto',
  padding: '1.5rem',
  background: theme.color.neutral[50],
  color: theme.color.neutral[600],
  a: { color: 'inherit' },
  '& :is(h1, h2) > a:not(:hover)': { textDecoration: 'none' },
  '@media (max-width: 600px)': { padding: '1rem 0.5rem' },
}))
/**
 * The inner min() keeps a column from growing wider than a narrow page, and dense flow fills the
 * gaps that wide cards leave.
 */
const Sections = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(min(24rem, 100%), 1fr))',
  gap: '1rem',
  gridAutoFlow: 'dense',
  alignItems: 'start',
  marginTop: '1rem',
})

/** Each file of the folder exports one section; `MenusSection` is the section "menus". */
const sections = Object.entries(import.meta.glob<Record<string, ComponentType>>('./sections/*Section.tsx')).map(
  ([path, load]) => {
    // The glob admits just paths that fit this pattern, so the match can't be null.
    const component = /(\w+)\.tsx$/.exec(path)![1]!
    // "./sections/ActingAsSection.tsx" gives the component ActingAsSection and the name
    // "actingas". The export must be called exactly like the file, or the lazy part has nothing to
    // draw.
    return {
      name: component.replace('Section', '').toLowerCase(),
      Section: lazyPart(async () => ({ default: (await load())[component]! }), <CardLoader />),
    }
  },
)

/**
 * Runs what no screen uses yet, for development and the browser tests. Each subject has a section of its own, which
 * `/workbench/<section>` shows alone.
 */
export function Workbench() {
  useAppSettingsChangedSubscription()
  // Without a section in the route all are shown. The comparison is exact, so a path must use the
  // lower-case name.
  const { section } = useRouteParams()
  return (
    <Page>
      <T3 as="h1">
        <Link to="/workbench">Workbench</Link>
      </T3>
      <Sections>
        {sections
          .filter(({ name }) => !section || section === name)
          .map(({ name, Section }) => (
            <SectionPath key={name} value={`/workbench/${name}`}>
              <Section />
            </SectionPath>
          ))}
      </Sections>
    </Page>
  )
}
