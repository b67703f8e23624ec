import { Loader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { useListReloads } from '~/graphql/hooks/posts/useListReloads'

const Place = styled('div')({ padding: '0.5rem' })

interface ReadWhenOpenedOptions {
  opened: boolean
  /** The server is asked at each opening, and while it is open whenever `reloads` grows. */
  ask: () => Promise<unknown>
  reloads?: number
  /** What the query tells of itself. */
  read: { data?: unknown; loading: boolean; error?: Error }
  loader?: ReactNode
}

/**
 * Reads what a row shows of itself once its footer is opened. Returns what stands there until something is held.
 * To be called beside the query: an element below it would ask before the query listens, which then asks again.
 */
export function useReadWhenOpened({
  opened,
  ask,
  reloads,
  read,
  loader = <Loader size={100} isRelative />,
}: ReadWhenOpenedOptions) {
  const askAnew = useEffectEvent(() => void ask().catch(() => {})) // `error` tells
  useEffect(() => {
    if (opened) askAnew()
  }, [opened])
  useListReloads({ reloads }, () => opened && ask())
  const missing = useMissingRead(!!read.data, { ...read, refetch: ask })
  return <Place>{missing.failure ? <FailedRead {...missing} /> : loader}</Place>
}
