import { Button } from 'kits/buttons/buttonIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { type MouseEvent, type MouseEventHandler, type ReactNode, useEffect, useRef, useState } from 'react'
import { PostPlaceholder } from '~/_components/ListItems/Placeholder/PostPlaceholder'
import { Translate } from '~/_translate/Translate'
import { useRetryOnReturn } from '~/graphql/polyfill/useRetryOnReturn'

const Place = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })

/** It may go while somebody is at it: the last page can come by itself. */
const MoreButton = (button: { text: ReactNode; onClick: MouseEventHandler<HTMLButtonElement> }) => (
  <Button center ref={usePassedFocus()} {...button} />
)

interface NextPageButtonProps {
  /** The phrase of what it loads. */
  labelId: string
  /** How many rows have come. */
  count: number
  hasMore: boolean
  fetchMore: () => Promise<unknown>
}

/** Loads the next page. A row stands in its place meanwhile, and the focus goes on to the first of those that come. */
export function NextPageButton({ labelId, count, hasMore, fetchMore }: NextPageButtonProps) {
  const [{ isLoading, failure }, setState] = useState<{ isLoading?: boolean; failure?: unknown }>({})
  const place = useRef<HTMLDivElement>(null)
  const position = useRef(-1)
  const findButtons = () => [...place.current!.parentElement!.querySelectorAll('button')]

  const load = () =>
    fetchMore().then(
      () => setState({}),
      (failure) => setState({ failure }),
    )
  const handleClick = ({ currentTarget }: MouseEvent<HTMLButtonElement>) => {
    position.current = findButtons().indexOf(currentTarget)
    place.current!.focus()
    setState({ isLoading: true })
    void load()
  }
  useRetryOnReturn(failure, load)
  // biome-ignore lint/correctness/useExhaustiveDependencies: something has come, be it only the button again
  useEffect(() => {
    if (document.activeElement === place.current) findButtons()[position.current]?.focus()
  }, [count, failure])

  return (
    <Place ref={place} tabIndex={-1}>
      {isLoading ? (
        <PostPlaceholder />
      ) : (
        hasMore && (
          <>
            {!!failure && <ErrorMessageBox error={failure} />}
            <MoreButton text={<Translate id={labelId} />} onClick={handleClick} />
          </>
        )
      )}
    </Place>
  )
}
