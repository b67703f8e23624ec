import { fireEvent, screen } from '@testing-library/react'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { ImagePreloader, type ImagePreloaderProps } from './ImagePreloader'

test.each<[Partial<ImagePreloaderProps>, string]>([
  [{ height: 250 }, '250px'],
  [{ height: 600 }, '400px'],
  [{}, '400px'],
  [{ height: 250, halfDimensions: true }, '125px'],
])('%j keeps %s free', (props, height) => {
  renderWithTenant(<ImagePreloader src="/a.png" {...props} />)
  expect(screen.getByRole('img').parentElement!.style.height).toBe(height)
})

test('an image that the browser can not show keeps no place free and nobody waiting', () => {
  renderWithTenant(<ImagePreloader src="/a.heic" />)
  const image = screen.getByRole('img')
  fireEvent.error(image)
  expect(screen.queryByRole('status')).toBeNull()
  expect(image.parentElement!.style.height).toBe('')
})

test('waits until the image has come, also for the next one', () => {
  const { rerender } = renderWithTenant(<ImagePreloader src="/a.png" width={300} />)
  const image = screen.getByRole('img')
  expect(image.parentElement!.style.width).toBe('300px')
  screen.getByRole('status')
  fireEvent.load(image)
  expect(screen.queryByRole('status')).toBeNull()
  expect(image.parentElement!.style.width).toBe('')
  rerender(<ImagePreloader src="/b.png" width={300} />)
  screen.getByRole('status')
})
