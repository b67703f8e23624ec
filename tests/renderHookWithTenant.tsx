import { renderWithTenant } from './renderWithTenant'

/** Draws what differs each time, so that `waitFor` looks again at once. */
const Reader = ({ read }: { read: () => number }) => read()

/** Runs hooks as the signed-in client would, over a sample tenant; `said` holds their results, the latest last. */
export function renderHookWithTenant<Result, Props>(
  useHooks: (props: Props) => Result,
  { initialProps, ...setting }: Parameters<typeof renderWithTenant>[1] & { initialProps?: Props } = {},
) {
  const said: Result[] = []
  const reader = (props: Props) => <Reader read={() => said.push(useHooks(props))} />
  const drawn = renderWithTenant(reader(initialProps as Props), setting)
  return { ...drawn, said, latest: () => said.at(-1)!, rerender: (props: Props) => drawn.rerender(reader(props)) }
}
