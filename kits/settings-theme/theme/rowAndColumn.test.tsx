/*
 * Checks that the layout props shape the style alone: `as` picks the tag, and only `id` and the
 * generated class become attributes.
 */
import { render } from '@testing-library/react'
import { expect, it } from 'vitest'
import { Column, Row } from '../themeIndex'

it.each([Row, Column])('becomes any element, and keeps its layout off the page', (Box) => {
  const { container } = render(<Box as="form" id="box" gap={1} align="start" {...{ justify: 'end', wrap: true }} />)
  const { tagName, attributes } = container.firstElementChild!
  expect([tagName, ...[...attributes].map(({ name }) => name).sort()]).toEqual(['FORM', 'class', 'id'])
})
