import { LateLoader } from 'kits/loaders/LateLoader'
import { styled } from 'kits/settings-theme/themeIndex'
import { type CSSProperties, type Ref, useImperativeHandle } from 'react'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import type { DisplayMode, MailDesigner } from './mailDesigner'
import { useMailDesigner } from './useMailDesigner'

const Frame = styled('div')({ position: 'relative', display: 'flex' })
const Failure = styled('div')({ margin: 'auto', padding: '1rem' })

interface CustomEmailEditorProps {
  /** Gets the designer once it is ready. */
  ref: Ref<MailDesigner | undefined>
  minHeight?: CSSProperties['minHeight']
  displayMode?: DisplayMode
}

/** The hosted designer of mails and pages, for members to design with. */
export function CustomEmailEditor({ ref, minHeight = 500, displayMode = 'email' }: CustomEmailEditorProps) {
  const { place, designer, failure, retry } = useMailDesigner(displayMode)
  useImperativeHandle(ref, () => designer, [designer])
  return (
    <Frame style={{ minHeight }}>
      {failure ? (
        <Failure>
          <ReadFailure error={failure} onRetry={retry} />
        </Failure>
      ) : (
        !designer && <LateLoader size={80} />
      )}
      <div {...place} style={{ flex: failure ? undefined : 1 }} />
    </Frame>
  )
}
