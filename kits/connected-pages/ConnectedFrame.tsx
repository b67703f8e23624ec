import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { connectPage } from './connectedPages'

const Frame = styled('iframe')({ display: 'block', width: '100%', height: '100%', border: 0 })

interface ConnectedFrameProps extends ComponentProps<'iframe'> {
  ref?: Ref<HTMLIFrameElement>
  title: string
}

/** A page within the client that may speak to it, such as a plugin's. What a plain `iframe` shows is never heard. */
export function ConnectedFrame({ ref, src, name, ...look }: ConnectedFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(ref, () => frame.current!, [])
  // Before the page can say its first word.
  useLayoutEffect(() => connectPage({ window: frame.current!.contentWindow!, address: src ?? '', name }), [src, name])
  return <Frame ref={frame} src={src} name={name} {...look} />
}
