import { expect, test } from 'vitest'
import { joinTexts } from './joinTexts'

const p = (...lines: string[]) => lines.map((line) => `<p>${line}</p>`).join('')

test.each<[string, mine: string, before: string, theirs: string, joined: string]>([
  ['only they have written', p('one'), p('one'), p('one two'), p('one two')],
  ['only we have written', p('one two'), p('one'), p('one'), p('one two')],
  ['both have written on', p('one here'), p('one'), p('one there'), p('one there here')],
  ['both have the same words since', p('one two here'), p('one'), p('one two there'), p('one two there here')],
  ['both have begun', p('here'), '', p('there'), p('there', 'here')],
  ['words in different places', p('a one two three'), p('one two three'), p('one two three b'), p('a one two three b')],
  ['words before the same one', p('here one'), p('one'), p('there one'), p('there here one')],
  ['a word and a correction', p('one two here'), p('one tow'), p('one two'), p('one two here')],
  ['the same word changed', p('a red cat'), p('a cat'), p('a blue cat'), p('a blue red cat')],
  ['another word for the same one', p('a red cat'), p('a grey cat'), p('a blue cat'), p('a blue red cat')],
  ['we write on from their words', p('one two three'), p('one'), p('one two'), p('one two three')],
  ['we have just begun a word', p('one t'), p('one'), p('one two'), p('one two t')],
  ['a word goes on behind which they wrote', p('oneself'), p('one'), p('one there'), p('oneself there')],
  ['so does one before which we wrote', p('here oneself'), p('one'), p('one there'), p('here oneself there')],
  ['both go on with the same word', p('ones'), p('one'), p('once'), p('once ones')],
  ['a space of both', p('one&nbsp;'), p('one'), p('one <b>there</b>'), p('one <b>there</b>&nbsp;')],
  ['what one side has deleted', p('one three'), p('one two three'), p('one two three four'), p('one three four')],
  ['a word that they changed and we deleted', p('one'), p('one tow'), p('one two'), p('one two')],
  ['a space at the end', p('one&nbsp;here'), p('one&nbsp;'), p('one there'), p('one there&nbsp;here')],
  ['lines of both', p('one', 'here'), p('one'), p('one', 'there'), p('one', 'there', 'here')],
  ['a line and words', p('one here'), p('one'), p('one', 'there'), p('one here', 'there')],
  ['markup of one side', p('<b>one</b> two'), p('one two'), p('one two there'), p('<b>one</b> two there')],
  [
    'a picture',
    p('one <img src="INLINE_IMAGE:1" title="a, b">'),
    p('one'),
    p('one there'),
    p('one there <img src="INLINE_IMAGE:1" title="a, b">'),
  ],
  ['references', p('a &amp; b &lt;here'), p('a &amp; b'), p('a &amp; b there'), p('a &amp; b there &lt;here')],
])('%s', (_, mine, before, theirs, joined) => {
  expect(joinTexts(mine, before, theirs)).toBe(joined)
})

test('markup that doesn’t go together leaves both versions whole', () => {
  const [mine, theirs] = ['<ul><li>one here</li></ul>', '<blockquote>one there</blockquote>']
  const joined = joinTexts(mine, p('one'), theirs)
  const { body } = new DOMParser().parseFromString(joined, 'text/html')
  expect(body.innerHTML).toBe(joined)
  for (const word of ['here', 'there']) expect(joined.split(/\W+/).filter((each) => each === word)).toHaveLength(1)
})
