import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { optionListLook } from './optionListLook'
import type { PopperProps } from './Popper'
import { useOnScrollPagination } from './useOnScrollPagination'

/** Takes what the field leaves of the picker's height; only the list in it scrolls. */
const Block = styled('div')(({ theme }) => [
  optionListLook(theme),
  {
    position: 'relative',
    display: 'flex',
    flexDirection: 'column',
    minHeight: '3rem',
    '.MuiAutocomplete-paper': { display: 'flex', flexDirection: 'column', minHeight: 0 },
    '.MuiAutocomplete-listbox': { maxHeight: 'none' },
  },
])

function OpenPopper({ fetchMore, children }: PopperProps) {
  const { handleOnScroll, fetchingMore } = useOnScrollPagination({ fetchMore })
  return (
    <Block onScrollCapture={handleOnScroll}>
      {children as ReactNode}
      {fetchingMore && <Loader size={40} className="fetching-more" />}
    </Block>
  )
}

/** The list of the full-screen picker, directly under its field. */
export const MobilePopper = (props: PopperProps) => props.open && <OpenPopper {...props} />
