import { type ComponentType, type ReactNode, useEffect, useState } from 'react'

/**
 * A part whose code is fetched when it is first drawn, or by `fetchCode` before.
 * React's `lazy` holds a part back for a moment although its code is there, and never tries a failed fetch again.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  placeholder?: ReactNode | ((props: Props) => ReactNode),
) {
  let Part: ComponentType<Props> | undefined
  const fetchCode = async () => {
    Part = (await load()).default
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called once for each part, while its module loads
  function LazyPart(props: Props) {
    const [outcome, setOutcome] = useState<{ error?: unknown }>({})
    // Asked while drawing: until the effect runs, somebody else may have fetched the code.
    const isThere = Part !== undefined
    useEffect(() => {
      if (!isThere)
        fetchCode().then(
          () => setOutcome({}),
          (error) => setOutcome({ error }),
        )
    }, [isThere])
    if ('error' in outcome) throw outcome.error
    if (Part) return <Part {...props} />
    return typeof placeholder === 'function' ? placeholder(props) : placeholder
  }
  return Object.assign(LazyPart, { fetchCode })
}
