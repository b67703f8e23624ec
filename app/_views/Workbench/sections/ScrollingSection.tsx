import { range } from 'es-toolkit'
import { styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import { Resizable } from 're-resizable'
import { useEffect } from 'react'
import { InfiniteScroll } from '~/_components/InfiniteScroll'
import {
  handleStyles,
  RightHandle,
  ScrollAdjustableTabHeader,
  useScrollContext,
} from '~/_components/ScrollAdjustableTabHeader'
import { useLazySearch } from '~/graphql/hooks/search/query/useLazySearch'
import { SearchEntityType } from '~/types/typesIndex'
import { Section } from '../Section'

const Header = styled('div')({ padding: '0.75rem 1rem' })
const Row = styled('div')(({ theme }) => ({
  padding: '0.75rem 1rem',
  borderBottom: `1px solid ${theme.color.neutral[100]}`,
}))

function Members() {
  const { search, ...list } = useLazySearch({ type: SearchEntityType.user })
  const { setReload } = useScrollContext()
  useEffect(() => {
    void search('')
    const timer = setTimeout(() => setReload(() => search('')))
    return () => clearTimeout(timer)
  }, [search, setReload])
  return (
    <InfiniteScroll
      {...list}
      listItemComponent={({ id, label }) => (
        <Row key={id} data-member>
          {label}
        </Row>
      )}
    />
  )
}

function CollapsingHeader() {
  const { isScrollAtTop } = useScrollContext()
  return (
    <Header>
      <T4>Always shown</T4>
      {isScrollAtTop && <T6>Shown at the top</T6>}
    </Header>
  )
}

const tabs = [
  { id: 'members', label: 'Members', component: <Members /> },
  { id: 'rows', label: 'Rows', badgeText: 1000, component: range(1000).map((row) => <Row key={row}>Row {row}</Row>) },
]

export function ScrollingSection() {
  return (
    <Section title="Scrolling">
      <Resizable
        defaultSize={{ width: '80%', height: 400 }}
        minWidth={200}
        maxWidth="100%"
        enable={{ right: true }}
        handleStyles={handleStyles}
        handleComponent={{ right: <RightHandle title="Drag to resize" /> }}
      >
        <ScrollAdjustableTabHeader tabs={tabs} headerComponent={<CollapsingHeader />} />
      </Resizable>
    </Section>
  )
}
