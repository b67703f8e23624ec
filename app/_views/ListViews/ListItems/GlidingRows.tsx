import { styled } from 'kits/settings-theme/themeIndex'
import { Component, createRef, type ReactNode } from 'react'
import { glide } from '~/_helpers/glide'

const Rows = styled('div')({
  '& > *': {
    transition: '200ms',
    transitionProperty: 'translate, opacity',
    // Rows out of sight cost no layout; once seen they keep their height.
    contentVisibility: 'auto',
    containIntrinsicHeight: 'auto 6.5rem',
  },
})

interface GlidingRowsProps {
  /** In the order of the children, each of which draws one element. */
  ids: readonly (number | string)[]
  children: ReactNode
}
/** By the id of the row, in px from the top of the window. */
type Places = Map<number | string, number>

/** The rows of a list, which glide to their new places when their order changes. */
// A class, since only a class can look at the page right before React changes it.
export class GlidingRows extends Component<GlidingRowsProps> {
  private rows = createRef<HTMLDivElement>()

  private measure = (ids: GlidingRowsProps['ids']): Places => {
    const elements = this.rows.current!.children
    return new Map(ids.map((id, index) => [id, elements[index]!.getBoundingClientRect().top]))
  }

  override getSnapshotBeforeUpdate({ ids }: GlidingRowsProps) {
    const { ids: next } = this.props
    // Further rows at the end move nothing.
    return ids.every((id, index) => id === next[index]) ? null : this.measure(ids)
  }

  override componentDidUpdate(_: GlidingRowsProps, __: unknown, before: Places | null) {
    if (!before) return
    const elements = this.rows.current!.children
    const height = window.innerHeight
    const moves = [...this.measure(this.props.ids)].flatMap(([id, top], index) => {
      const oldTop = before.get(id)
      const isSeen = top < height && top > -height
      if (!isSeen || top === oldTop) return []
      return [{ element: elements[index] as HTMLElement, way: oldTop === undefined ? undefined : oldTop - top }]
    })
    glide(moves)
  }

  override render() {
    return <Rows ref={this.rows}>{this.props.children}</Rows>
  }
}
