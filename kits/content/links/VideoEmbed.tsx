import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'
import { foreignRights } from '../confineFrames'
import { parseVideoAddress, type Video } from './parseVideoAddress'

/** Hosts that set no cookies before somebody presses play, where a provider has one. */
const playerHosts = { youtube: 'https://www.youtube-nocookie.com', vimeo: 'https://player.vimeo.com' }

const Frame = styled('iframe')(({ theme }) => ({
  display: 'block',
  maxWidth: '36rem',
  marginTop: '1.2rem',
  border: 0,
  borderRadius: '0.375rem',
  // as high as the attribute says on wide screens, and without black bars on a phone
  height: 'auto',
  aspectRatio: '576 / 325',
  // seen until the player is there; browsers put white behind frames whose scheme isn't that of the page
  backgroundColor: theme.color.neutral[100],
  colorScheme: 'light',
}))

const Player = ({ host, src }: { host: string; src: string }) => (
  <Frame
    title={useText('video_of_host', `${host} Video`, { host })}
    src={src}
    sandbox={foreignRights.join(' ')}
    width="100%"
    height={325}
    allowFullScreen
    loading="lazy"
  />
)

export const videoEmbedMap = {
  youtube: ({ id }: Video) => (
    <Player host="YouTube" src={`${playerHosts.youtube}/embed/${id}?rel=0&showinfo=0&ecver=1`} />
  ),
  vimeo: ({ id, hash }: Video) => (
    <Player host="Vimeo" src={`${playerHosts.vimeo}/video/${id}${hash ? `?h=${encodeURIComponent(hash)}` : ''}`} />
  ),
}

/** Whether an address is that of a video that can be shown in the text. */
export const isVideo = (url: string) => parseVideoAddress(url) !== undefined

/** The player of a video's address; nothing for any other. */
export const VideoEmbed = memo(({ url }: { url: string }) => {
  const video = parseVideoAddress(url)
  const Embed = video && videoEmbedMap[video.provider]
  return Embed && <Embed {...video} />
})
