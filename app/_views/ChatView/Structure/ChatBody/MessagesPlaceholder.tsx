import { ContentLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { Translate } from '~/_translate/Translate'
import { MessageRow } from './Message/MessageRow'

const Lines = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', width: '100%' })

/** The lines of some messages, in percent of the width. */
const messages = [[45], [70, 30], [25], [60], [80, 55], [35]]

/** Stands for the newest messages of a chat. */
export function MessagesPlaceholder() {
  const { isMobile } = useMobileDesktopMedia()
  const size = isMobile ? '25px' : '40px'
  return (
    <Skeleton text={<Translate id="loading_messages" defaultText="Loading messages" />}>
      {messages.map((lines) => (
        <MessageRow key={`${lines}`} data-starts-group>
          <ContentLoader round width={size} height={size} />
          <div className="message-body">
            <Lines>
              <ContentLoader width="8rem" height="0.875rem" />
              {lines.map((width) => (
                <ContentLoader key={width} width={`${width}%`} />
              ))}
            </Lines>
          </div>
        </MessageRow>
      ))}
    </Skeleton>
  )
}
