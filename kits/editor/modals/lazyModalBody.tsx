import { type LazyPartOptions, lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'
import type { ComponentType } from 'react'

export const BodyLoader = () => (
  <div style={{ position: 'relative', width: '10rem', height: '8rem' }}>
    <Loader size={120} />
  </div>
)

/** A modal's body whose code is fetched when such a modal first opens. */
export const lazyModalBody = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  options?: LazyPartOptions<Props>,
) => lazyPart(load, <BodyLoader />, options)
