import { faArrowDown } from '@fortawesome/free-solid-svg-icons/faArrowDown'
import { Icon } from 'kits/icons/iconIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { answerTogether } from 'kits/react-tools/answerTogether'
import { useLatest } from 'kits/react-tools/useLatest'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useMedia } from 'kits/settings-theme/useMedia'
import { createContext, type ReactNode, useContext, useState } from 'react'
import PullToRefresh from 'react-simple-pull-to-refresh'
import { Translate } from '~/_translate/Translate'

/** Cards reach its sides, and have an edge or a shadow around them. */
const Pullable = styled(PullToRefresh)({
  '&&, && > .ptr__children': { overflow: ['hidden', 'clip'], overflowClipMargin: '0.5rem' },
  // with each touch the library makes it a box that could scroll, and what sticks to the end of the screen would stick there
  '&& > .ptr__children': { overflow: 'clip !important' },
})
const Row = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '0.5rem',
  padding: '1rem',
  color: theme.color.neutral[600],
}))

const pullingContent = (
  <Row>
    <Icon icon={faArrowDown} />
    <T6>
      <Translate id="pull_to_refresh" />
    </T6>
    <Icon icon={faArrowDown} />
  </Row>
)

// The library drops a pull under way when its children change, as those of a live list do at any time.
const Content = createContext<ReactNode>(null)
const Children = () => useContext(Content)
const sameChildren = <Children />

interface PullToRefetchProps {
  children: ReactNode
  isPullable: boolean
  /** A spinner shows until what this returns has completed. */
  onRefresh: () => unknown
}

/** Lets members pull the content down to reload it. A mouse is left to select text. */
export function PullToRefetch({ children, isPullable, onRefresh }: PullToRefetchProps) {
  const isTouched = useMedia(['(pointer: coarse)'], [true], false)
  const latest = useLatest(onRefresh)
  // a touch during a reload would start another one
  const [refresh] = useState(() => answerTogether(async () => void (await latest.current())))

  return (
    <Content value={children}>
      <Pullable
        isPullable={isPullable && isTouched}
        onRefresh={refresh}
        pullingContent={pullingContent}
        refreshingContent={<Loader size={50} isRelative />}
      >
        {sameChildren}
      </Pullable>
    </Content>
  )
}
