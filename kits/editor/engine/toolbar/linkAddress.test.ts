/*
 * Pins down how linkAddress completes typed addresses and which ones it refuses.
 */
import { expect, it } from 'vitest'
import { linkAddress } from './linkAddress'

// Undefined means refused. Browsers ignore a leading control character and tabs within a scheme,
// so the disguised script address has to be refused like the plain one.
it.each([
  [' example.com/a?b=1 ', 'https://example.com/a?b=1'],
  ['www.example.com', 'https://www.example.com'],
  ['http://example.com', 'http://example.com'],
  ['mia@example.com', 'mailto:mia@example.com'],
  ['mailto:mia@example.com', 'mailto:mia@example.com'],
  ['/posts/4', '/posts/4'],
  ['#part', '#part'],
  ['file://server/a b.pdf', 'file://server/a b.pdf'],
  ['', undefined],
  ['  ', undefined],
  ['javascript:alert(1)', undefined],
  ['\u0001java\tscript:alert(1)', undefined],
  ['DATA:text/html,<script>alert(1)</script>', undefined],
])('takes %j as people mean it', (typed, address) => expect(linkAddress(typed)).toBe(address))
