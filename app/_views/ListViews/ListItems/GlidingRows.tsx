import { styled } from 'kits/settings-theme/themeIndex'
import { Component, createRef, type ReactNode } from 'react'
import { glide } from '~/_helpers/glide'

const Rows = styled('div')({
  '& > *': {
    transition: '200ms',
    transitionProperty: 'translate, opacity',
    // Rows out of sight cost no layout; once seen they keep their height.
    contentVisibility: 'auto',
    containIntrinsicHeight: 'auto 6rem',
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
    const { ids } = this.props
    const elements = [...this.rows.current!.children] as HTMLElement[]
    const added = elements.filter((_, index) => !before.has(ids[index]!))
    for (const { style } of added) style.contentVisibility = 'visible' // so that they have their height at once
    const isSeen = (top: number) => top > -window.innerHeight && top < window.innerHeight
    const moves = [...this.measure(ids)].flatMap(([id, top], index) => {
      const element = elements[index]!
      const oldTop = before.get(id)
      if (oldTop === undefined) return isSeen(top) ? { element } : []
      return oldTop !== top && (isSeen(oldTop) || isSeen(top)) ? { element, way: oldTop - top } : []
    })
    glide(moves)
    for (const { style } of added) style.contentVisibility = ''
  }

  override render() {
    return (
      <Rows ref={this.rows} data-rows="">
        {this.props.children}
      </Rows>
    )
  }
}
