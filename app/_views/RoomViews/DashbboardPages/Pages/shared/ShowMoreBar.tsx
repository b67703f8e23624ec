/*
 * Draws the button at the end of a partly shown list. It keeps no count itself: the press goes to
 * the caller, and the ref of the list goes through `usePassedFocus` to become that of the button.
 */
import { faChevronDown } from '@fortawesome/free-solid-svg-icons/faChevronDown'
import { Icon } from 'kits/icons/iconIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { MouseEventHandler, RefObject } from 'react'
import { Translate } from '~/_translate/Translate'

const Bar = styled('button')(({ theme: { color } }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  minHeight: '2.5rem',
  padding: '0 0 0 0.5rem',
  border: `0.125rem solid ${color.neutral[200]}`,
  borderRadius: '0.375rem',
  background: 'none',
  color: color.neutral[600],
  cursor: 'pointer',
  transition: 'background-color 150ms',
  '@media (hover: hover)': { '&:hover': { background: color.neutral[50] } },
  '&:active': { background: color.neutral[100] },
}))

interface ShowMoreBarProps {
  /**
   * In `ShowMoreList` this is the column around the rows, whose `tabIndex` of -1 lets code focus
   * it while the Tab key passes it by.
   */
  list: RefObject<HTMLElement | null>
  onClick: MouseEventHandler
}

/** Ends a list as long as it has more. */
export const ShowMoreBar = ({ list, onClick }: ShowMoreBarProps) => (
  <Bar ref={usePassedFocus(list)} type="button" onClick={onClick}>
    <T6>
      <Translate id="show_more" />
    </T6>
    <Icon icon={faChevronDown} />
  </Bar>
)
