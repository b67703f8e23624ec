/*
 * Drives the date fields through labels, roles and events, and checks both what they report and
 * what they show afterwards. Two small owners play the surrounding form: one stores a day or none
 * and collects the fields that hold it back, the other stores unix seconds and hands the date back
 * as a new prop. Expected dates are built and compared in local time, as the pickers work in it,
 * too.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { findUnreadable, HeldBack } from 'kits/react-tools/HeldBack'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useState } from 'react'
import { describe, expect, it, test, vi } from 'vitest'
import { DatePicker, DateTimePicker, type DateTimePickerProps, getTimeOptions } from '../formControlsIndex'
import { formatDate, isDate } from './localTime'

const wrapper = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={defaultTheme}>{children}</ThemeProvider>
)
const draw = (picker: ReactNode) => render(picker, { wrapper })
/**
 * The selector admits inputs only, so another element with the same label can't be taken for the
 * field.
 */
const field = (name: string) => screen.getByLabelText<HTMLInputElement>(name, { selector: 'input' })
/**
 * Puts the whole text in with one change event and leaves the focus alone, so whatever happens on
 * blur has to be fired separately.
 */
const write = (name: string, value: string) => fireEvent.change(field(name), { target: { value } })
const local = (date: Date) => formatDate(date, 'YYYY-MM-DD HH:mm')

test('the quarter hours of a day, for both kinds of clock', () => {
  const twelve = getTimeOptions()
  expect(twelve).toHaveLength(96)
  // The index is hour * 4 + quarter: 52 is 13:00 and 47 is 11:45. The pairs read "label = value"
  // because the label is the first property of each option.
  expect([0, 3, 47, 48, 52, 95].map((at) => Object.values(twelve[at]!).join(' = '))).toEqual([
    '12:00 AM = 00:00',
    '12:45 AM = 00:45',
    '11:45 AM = 11:45',
    '12:00 PM = 12:00',
    '1:00 PM = 13:00',
    '11:45 PM = 23:45',
  ])
  expect(getTimeOptions({ isTwelveHourTime: false })[52]).toEqual({ label: '13:00', value: '13:00' })
})

// A start on a quarter hour still moves on to the next one. 10:07 gives 7 + 15 - 7 = 15 minutes;
// 23:50 gives 50 + 15 - 5 = 60, which rolls over to midnight.
test.each([
  ['10:00', '10:15'],
  ['10:07', '10:15'],
  ['23:50', '00:00'],
])('after %s the time %s is proposed', (start, proposed) => {
  // A date and time without a zone are read as local time, so the field shows the same hours in
  // any zone.
  draw(<DateTimePicker showTime label="Date" startTime={new Date(`2024-03-01T${start}`)} />)
  expect(field('Date time').value).toBe(proposed)
})

/** Asks for no day when it has none. */
function Filter({ fields }: { fields: Set<() => unknown> }) {
  // The stored day is shown in an `output`, which the tests find by its role `status`; it is empty
  // while there is no day.
  const [day, setDay] = useState<Date | null>(new Date(2024, 2, 1))
  return (
    <HeldBack value={fields}>
      <DatePicker
        label="Day"
        value={day}
        onChange={(next) => isDate(next) && setDay(next)}
        onEmpty={() => setDay(null)}
      />
      <output>{day?.getDate()}</output>
    </HeldBack>
  )
}

describe('DatePicker', () => {
  it('reports what is typed, and shows the stored date again when it is left empty', () => {
    const onChange = vi.fn()
    // There is no `onEmpty` here, which is why an empty text brings the date back on blur. The
    // value also stays at March 1 throughout, as nothing stores the reports.
    draw(<DatePicker label="Day" value={new Date(2024, 2, 1)} onChange={onChange} />)
    write('Day', '')
    expect(onChange).not.toHaveBeenCalled()
    fireEvent.blur(field('Day'))
    expect(field('Day').value).toBe('03/01/2024')
    write('Day', '3/5/202')
    // An incomplete text is reported with an invalid date; the matcher counts two invalid dates as
    // equal.
    expect(onChange.mock.lastCall).toEqual([new Date(Number.NaN), '3/5/202'])
    // A single-digit month fails the exact format while typing. Leaving the field reads it as
    // M/D/YYYY, then reports it again with two digits each.
    write('Day', '3/7/2024')
    fireEvent.blur(field('Day'))
    expect(onChange.mock.lastCall).toEqual([new Date(2024, 2, 7), '03/07/2024'])
    write('Day', '03/05/2024')
    expect(onChange.mock.lastCall).toEqual([new Date(2024, 2, 5), '03/05/2024'])
  })

  it('says below a text why it is no date, and lets nobody go on with the one before', async () => {
    const held = new Set<() => unknown>()
    draw(<Filter fields={held} />)
    // February 31 would roll over into March and no longer match its own text, so the exact parse
    // refuses it. The message waits until the field is left.
    write('Day', '02/31/2024')
    expect(screen.queryByRole('alert')).toBeNull()
    fireEvent.blur(field('Day'))
    // The example is the last day of the current year, so the year is matched by its shape only.
    expect((await screen.findByRole('alert')).textContent).toMatch(/as in 12\/31\/\d{4}/)
    // The owner has lost its day, but the refused text stays in the field to be corrected.
    expect([field('Day').value, screen.getByRole('status').textContent]).toEqual(['02/31/2024', ''])
    expect(findUnreadable(held)?.field).toBe(field('Day'))
    // Single digits are forgiven, a day that doesn't exist is not. Typing clears the first
    // message, and Enter then checks the text just as blur does.
    write('Day', '2/30/2024')
    fireEvent.keyDown(field('Day'), { key: 'Enter' })
    expect((await screen.findByRole('alert')).textContent).toMatch(/as in/)
    // A readable date withdraws both the message and the hold at once, without a blur.
    write('Day', '02/28/2024')
    expect([screen.queryByRole('alert'), findUnreadable(held)]).toEqual([null, undefined])
    expect(screen.getByRole('status').textContent).toBe('28')
  })

  it('picks days within its bounds and its month only', async () => {
    const onChange = vi.fn()
    // The times of day in the bounds must not count: the 10th is free although its bound is at
    // 15:00, and so is the 20th with a bound at 9:00.
    const bounds = { disableBefore: new Date(2024, 4, 10, 15), disableAfter: new Date(2024, 4, 20, 9) }
    draw(<DatePicker label="Day" value={new Date(2024, 4, 15, 8)} {...bounds} onChange={onChange} />)
    await userEvent.click(screen.getByRole('button', { name: 'Open calendar' }))
    // The calendar's code is loaded on demand, hence the long timeout.
    const days = await screen.findAllByRole<HTMLButtonElement>('gridcell', {}, { timeout: 5000 })
    const free = days.filter((day) => !day.disabled).map((day) => day.textContent)
    expect(free).toEqual(['10', '11', '12', '13', '14', '15', '16', '17', '18', '19', '20'])
    // Today lies after the upper bound in May 2024.
    expect(screen.getByRole('button', { name: 'Today' })).toHaveProperty('disabled', true)

    await userEvent.click(screen.getByRole('gridcell', { name: '10' }))
    // The picked day takes over 8:00 from the value, and one click makes one report.
    expect(onChange.mock.calls).toEqual([[new Date(2024, 4, 10, 8), '05/10/2024']])
    expect(screen.queryByRole('dialog')).toBeNull()
  })

  it('takes a month when it is complete, or from a sheet of months and years', async () => {
    const months: string[] = []
    // Each incomplete text reports an invalid date, so only complete months are noted.
    const note = (date: Date) => isDate(date) && months.push(formatDate(date, 'YYYY-MM'))
    // The 31st is a telling start: carried over into February, it would end up in March.
    draw(<DatePicker label="Month" unit="month" value={new Date(2024, 0, 31)} onChange={note} />)
    await userEvent.clear(field('Month'))
    await userEvent.type(field('Month'), '2023-11')
    await userEvent.click(screen.getByRole('button', { name: 'Open calendar' }))
    await userEvent.click(await screen.findByRole('button', { name: /year view/ }, { timeout: 5000 }))
    await userEvent.click(screen.getByRole('radio', { name: '2022' }))
    await userEvent.click(await screen.findByRole('radio', { name: 'February' }))
    // Two entries also mean that choosing the year alone reports nothing.
    expect([months, field('Month').value]).toEqual([['2023-11', '2022-02'], '2022-02'])
  })
})

/**
 * Returns the local date and time as text, so that the mock's results can be compared without
 * converting seconds again.
 */
const stored = vi.fn((seconds: number) => local(new Date(seconds * 1000)))
/** Stores what it is told and hands it back. */
function Owner({ defaultValue = null, ...rest }: DateTimePickerProps) {
  const [value, setValue] = useState(defaultValue)
  const handleChange = (seconds: number) => {
    stored(seconds)
    setValue(new Date(seconds * 1000))
  }
  // Its own value and handler come after the spread, so a test can set the first date but can't
  // break the loop.
  return <DateTimePicker showTime label="Date" {...rest} defaultValue={value} onChange={handleChange} />
}

describe('DateTimePicker', () => {
  const lastStored = () => stored.mock.results.at(-1)?.value
  const start = (props: DateTimePickerProps) => {
    // The mock is shared by the tests, and one of them expects no call at all.
    stored.mockClear()
    draw(<Owner {...props} />)
  }

  it('keeps the time when the date changes, and the date when the time does', async () => {
    start({ defaultValue: new Date(2024, 2, 1, 9) })
    write('Date', '04/02/2024')
    expect(lastStored()).toBe('2024-04-02 09:00')
    await userEvent.click(screen.getByRole('button', { name: 'Choose a time' }))
    // The labels follow the locale's clock, so "AM" is optional; the anchors keep "10:30 PM" out.
    await userEvent.click(screen.getByRole('option', { name: /^10:30( AM)?$/ }))
    expect(lastStored()).toBe('2024-04-02 10:30')
    await userEvent.click(screen.getByRole('button', { name: 'Choose a time' }))
    await userEvent.tab()
    await waitFor(() => expect(screen.queryByRole('listbox')).toBeNull())
    // An empty time makes an invalid date, which is not stored. On blur the field takes its time
    // from the current date again.
    write('Date time', '')
    fireEvent.blur(field('Date time'))
    expect(field('Date time').value).toBe('10:30')
  })

  it.each([
    ['the proposed time', { startTime: new Date(2024, 2, 1, 10, 7) }, undefined, '10:15'],
    ['a time chosen before the date', {}, '17:45', '17:45'],
    ['midnight, and shows it', {}, undefined, '00:00'],
  ])('a first date takes %s', (_, props, time, taken) => {
    start(props)
    if (time) write('Date time', time)
    // A time alone is no instant, so nothing is stored until a date is there.
    expect(stored).not.toHaveBeenCalled()
    write('Date', '03/02/2024')
    expect(lastStored()).toBe(`2024-03-02 ${taken}`)
    expect(field('Date time').value).toBe(taken)
  })

  it('shows the hour that a change to summer time moves', () => {
    // Has to come before any date is made, since the local parts below are meant in this zone.
    vi.stubEnv('TZ', 'America/New_York')
    // 2:30 exists on March 9 but is skipped on March 10, so the same time of day becomes 3:30, in
    // the store and in the field.
    start({ defaultValue: new Date(2024, 2, 9, 2, 30) })
    write('Date', '03/10/2024')
    expect(lastStored()).toBe('2024-03-10 03:30')
    expect(field('Date time').value).toBe('03:30')
    vi.unstubAllEnvs()
  })

  it('leaves alone what is typed while its owner still answers, and follows any other date', () => {
    const at = (hour: number) => <DateTimePicker showTime label="Date" defaultValue={new Date(2024, 2, 1, hour)} />
    const { rerender } = draw(at(9))
    write('Date time', '01:00')
    write('Date time', '12:00')
    write('Date', '03/01/202')
    // The owner's answers arrive late but in order. Both hours were reported by the picker itself,
    // so neither may overwrite the time or the half-typed date.
    rerender(at(1))
    rerender(at(12))
    expect([field('Date').value, field('Date time').value]).toEqual(['03/01/202', '12:00'])
    // This date was never reported by the picker, so it replaces both texts, even the unfinished
    // one.
    rerender(<DateTimePicker showTime label="Date" defaultValue={new Date(2025, 0, 5, 7)} />)
    expect([field('Date').value, field('Date time').value]).toEqual(['01/05/2025', '07:00'])
  })
})
