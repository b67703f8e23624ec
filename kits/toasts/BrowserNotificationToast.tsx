/*
 * Draws a notification as a pressable notice: title and body are shortened first, and the frame
 * gets the address to open and the key to close by.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { NoticeFrame } from './NoticeFrame'
import type { SnackbarKey } from './queue'

const Picture = styled('img')({ width: '3rem', height: '3rem', borderRadius: 6, objectFit: 'cover' })

/**
 * The dots come on top of the limit: a title of 51 characters becomes 50 and three dots.
 */
const cut = (text: string, length: number) => (text.length > length ? `${text.slice(0, length)}...` : text)

export interface BrowserNotificationToastProps {
  title: string
  payload: { body: string; icon?: string; data: { url: string } }
  snackbarKey: SnackbarKey
}

/** Shows inside the page what else would be a notification of the browser. */
export const BrowserNotificationToast = ({ title, payload, snackbarKey }: BrowserNotificationToastProps) => (
  <NoticeFrame
    id={snackbarKey}
    path={payload.data.url}
    picture={payload.icon && <Picture src={payload.icon} alt="" />}
    title={cut(title, 50)}
    text={cut(payload.body, 128)}
  />
)
