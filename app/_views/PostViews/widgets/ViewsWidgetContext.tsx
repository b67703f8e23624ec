import { createContext, type ReactNode, useContext, useMemo } from 'react'

interface ViewsWidgetContextState {
  /** Empty where it can't be told. */
  viewsCount: number | ''
  /** Of the post itself, and not of a comment. */
  fromPostFooter: boolean
}

const ViewsWidgetContext = createContext<ViewsWidgetContextState | undefined>(undefined)

interface ViewsWidgetContextProviderProps extends Partial<ViewsWidgetContextState> {
  viewsCount: ViewsWidgetContextState['viewsCount']
  children: ReactNode
}

export function ViewsWidgetContextProvider({
  viewsCount,
  fromPostFooter = false,
  children,
}: ViewsWidgetContextProviderProps) {
  const value = useMemo(() => ({ viewsCount, fromPostFooter }), [viewsCount, fromPostFooter])
  return <ViewsWidgetContext value={value}>{children}</ViewsWidgetContext>
}

/** Nobody is told of 0 readers before they are counted. */
export const toViewsCount = ({ data, loading, error }: { data: number | ''; loading: boolean; error?: unknown }) =>
  data || (loading || error ? '' : data)

export const useViewsWidgetContext = () => useContext(ViewsWidgetContext)
