const inlineTags = /^(#text|a|abbr|b|code|del|em|font|i|img|ins|kbd|mark|q|s|small|span|strike|strong|sub|sup|u)$/i

/** A text of stored HTML without line breaks at its ends that only set apart the source of neighbouring blocks. */
export function writtenText({ data, previousSibling, nextSibling }: Text) {
  const start = data.length - data.trimStart().length
  const end = data.trimEnd().length
  const startsWithin = inlineTags.test(previousSibling?.nodeName ?? '')
  const endsWithin = inlineTags.test(nextSibling?.nodeName ?? '')
  return data.slice(
    startsWithin || !data.slice(0, start).includes('\n') ? 0 : start,
    endsWithin || !data.slice(end).includes('\n') ? data.length : end,
  )
}
