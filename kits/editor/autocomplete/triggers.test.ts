/*
 * Checks which trigger findTrigger sees at the end of a text, what it would search for, and which
 * letters a choice would replace.
 */
import { expect, test } from 'vitest'
import { findTrigger } from './triggers'

const blank = '\u00A0' // what browsers write for a typed blank at the end of a line

// A case with nothing but a text expects no trigger.
test.each([
  ['@', 'member', '', '@'],
  ['@jo', 'member', 'jo', '@jo'],
  [`Thanks,${blank}@jo`, 'member', 'jo', '@jo'],
  ['\n\t@jo', 'member', 'jo', '@jo'],
  ['a@jo'],
  ['@jo '],
  [`@jo${blank}`],
  ['see #harb', 'hashtag', 'harb', '#harb'],
  ['https://port.example/map#pier'],
  [':'],
  [':)', 'emoji', ')', ':)'],
  ['well :stuck_out', 'emoji', 'stuck_out', ':stuck_out'],
  ['at 10:30'],
  ['I <3', 'smiley', '<3', '<3'],
  ['8)', 'smiley', '8)', '8)'],
  ['haha', 'smiley', 'haha', 'haha'],
  ['hahaha'],
  ['LOL', 'smiley', 'LOL', 'LOL'],
  ['LOLA'],
  ['lol'],
  ['```', 'code', '', '```'],
  [`run \`\`\`a <b> :) @x${blank}`, 'code', `a <b> :) @x${blank}`, `\`\`\`a <b> :) @x${blank}`],
])('"%s" opens %s', (text, name?: string, typed?: string, replaced?: string) => {
  const found = findTrigger(text)
  expect(found?.name).toBe(name)
  expect(found?.typed).toBe(typed)
  expect(found && text.slice(found.at)).toBe(replaced)
})
