/*
 * Renders `VideoEmbed` for an address and checks the `src` of the frame it draws, or that there is
 * none.
 */
import { render, screen } from '@testing-library/react'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { expect, it } from 'vitest'
import { VideoEmbed } from './VideoEmbed'

const playerOf = (url: string) => {
  render(
    <ThemeProvider theme={defaultTheme}>
      <VideoEmbed url={url} />
    </ThemeProvider>,
  )
  // `queryByTitle` gives null instead of throwing when nothing matches, so an address without a
  // player yields undefined.
  return screen.queryByTitle<HTMLIFrameElement>(/^(YouTube|Vimeo) Video$/)?.src
}

it.each([
  'https://www.youtube.com/watch?list=PL1&v=dQw4w9-_Xc&t=90s',
  'http://m.youtube.com/watch?v=dQw4w9-_Xc',
  'https://youtu.be/dQw4w9-_Xc?si=share',
  'https://youtube.com/shorts/dQw4w9-_Xc',
  'https://www.youtube.com/live/dQw4w9-_Xc?feature=share',
  'https://www.youtube-nocookie.com/embed/dQw4w9-_Xc',
])('%s plays', (url) => {
  // The id comes from the `v` parameter wherever it stands in the query, from the path after
  // "shorts", "live" or "embed", or from the first segment on youtu.be. Other parameters, such as
  // `t` and `si`, are dropped.
  expect(playerOf(url)).toMatch(/\/embed\/dQw4w9-_Xc\?rel=0&showinfo=0&ecver=1$/)
})

it.each([
  ['https://vimeo.com/76979871', '/video/76979871'],
  ['https://vimeo.com/76979871/8272103f6e', '/video/76979871?h=8272103f6e'],
  ['https://player.vimeo.com/video/76979871?h=8272103f6e&badge=0', '/video/76979871?h=8272103f6e'],
  ['https://vimeo.com/channels/staffpicks/76979871', '/video/76979871'],
  ['https://vimeo.com/groups/12/videos/76979871', '/video/76979871'],
])('%s plays %s', (url, player) => {
  // Host and scheme are cut off to compare path and query. The hash may stand in the path or in
  // `h`, and leaves as `h` either way.
  expect(playerOf(url)?.replace(/^https:\/\/[^/]+/, '')).toBe(player)
})

it.each([
  'https://www.youtube.com/@channel',
  'https://youtu.be/',
  'https://youtu.be/a/../../x"',
  'https://vimeo.com/showcase/1234567',
  'https://vimeo.com.evil.example/76979871',
  'https://soundcloud.com/artist/song',
  'https://www.twitch.tv/videos/123',
  'youtube.com',
  'https://[',
])('%s has no player', (url) => {
  // Hosts must match in full, and a showcase needs "/video/" and a number after its own. The path
  // `/a/../../x"` is normalised to `/x%22`, whose percent sign no id may hold.
  expect(playerOf(url)).toBeUndefined()
})
