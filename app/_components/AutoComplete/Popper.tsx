import KitPopper, { type PopperProps as KitPopperProps } from '@mui/material/Popper'
import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { besideField } from './besideField'
import { optionListLook } from './optionListLook'
import { useOnScrollPagination } from './useOnScrollPagination'

export interface PopperProps extends KitPopperProps {
  fetchMore?: () => unknown
}

const Floating = styled(KitPopper)(({ theme }) => [
  optionListLook(theme),
  { '.MuiAutocomplete-paper, .MuiAutocomplete-listbox': { maxHeight: 'min(22rem, var(--room-for-list, 100vh))' } },
])

const placing = {
  strategy: 'fixed' as const,
  modifiers: [
    besideField,
    { name: 'flip', enabled: false },
    // A dialog, which scrolls when it is too high, doesn't cut off the list: only the window's edge counts.
    { name: 'preventOverflow', options: { altBoundary: false } },
  ],
}

function OpenPopper({ fetchMore, children, ...props }: PopperProps) {
  const { handleOnScroll, fetchingMore } = useOnScrollPagination({ fetchMore })
  return (
    <Floating {...props} popperOptions={placing} onScrollCapture={handleOnScroll}>
      {children as ReactNode}
      {fetchingMore && <Loader size={40} className="fetching-more" />}
    </Floating>
  )
}

/** The list under the field; each opening pages anew. */
export const Popper = (props: PopperProps) => props.open && <OpenPopper {...props} />
