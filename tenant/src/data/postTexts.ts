/** What the crew writes about, by the name of the folder; `{port}`, `{ship}` and `{day}` change from post to post. */
export const titles: Record<string, string[]> = {
  General: [
    'New check-in hall opens in {port}',
    'Berth 4 in {port} closed for dredging until {day}',
    'Fog off {port}: expect delays on {day}',
    'Staff car park in {port} moves behind the terminal',
    'Thank you, {port}: 2,400 cars in one night',
    'Welcome to our new harbour team in {port}',
    'Shore power for {ship} from {day}',
  ],
  Timetables: [
    '{ship} leaves {port} 20 minutes earlier from {day}',
    'Extra sailings to {port} over the holidays',
    'Night ferry to {port} pauses for two weeks',
    'Which connections {port} gets this season',
  ],
  Policies: [
    'Working hours and rest on board',
    'How we handle passenger data',
    'Pets on the car deck of {ship}',
    'Lost property in {port}',
    'Travel expenses, in short',
  ],
  Drills: [
    'Fire drill on {ship}',
    'Man overboard: exercise off {port}',
    'Lifeboat drill with the {port} coastguard',
    'First aid evening in {port}',
  ],
  Courses: [
    'Basic safety, refresher',
    'Leading passengers to the lifeboats',
    'Dangerous goods on the car deck',
    'Radio operation, part one',
    'Lifting without back pain',
  ],
  Noticeboard: [
    'Who found a blue thermos on {ship}?',
    'Two rowing machines for the gym on {ship}',
    'Photos of the summer party in {port}',
    'Carpool from {port} for the early shift?',
    'The coffee machine in {port} is back',
    'Swap: {day} night for any morning',
    'Best fish soup in {port}?',
    'Thirty years at sea: congratulations, Henrik!',
  ],
  Clubs: ['Sailing club: the boat is in {port} again', 'Chess on {ship}, who is in?', 'Book club meets on {day}'],
  Choir: ['Rehearsal in {port} moves to {day}', 'Sea shanties: vote for the new songs', 'Two basses wanted'],
  Football: ['Five-a-side against {port} harbour', 'Kick-off on {day} is at 6 pm', 'New shirts are here'],
  'Get-togethers': [
    'Crew barbecue in {port}',
    'Quiz night on {ship}',
    'Family day in {port}',
    'Farewell to the old {ship}',
  ],
  'Rooms to let': [
    'Sunny room near the harbour in {port}',
    'Holiday flat in {port} for colleagues',
    'Shared house in {port} has a room free',
  ],
  'IT help': [
    'Printer on {ship} is offline',
    'Duty roster shows last week',
    'No Wi-Fi in the crew mess of {ship}',
    'Cash desk 3 in {port} wants a new password',
  ],
  'Route news': [
    '{port} line: first month in numbers',
    'New stop in {port} on trial',
    '{ship} takes over the {port} line',
    'What passengers say about the {port} line',
  ],
  Films: ['Into {port} in 90 seconds', 'One night on the bridge of {ship}', 'How a timetable is made'],
  Talks: [
    'Batteries at sea',
    'Reading the ice off {port}',
    'What a lighthouse keeper knows',
    'Whales off {port}',
    'Sleep on shifts',
  ],
  Orders: ['Update the sea charts of {ship}', 'Confirm the watch list for {day}', 'Renew the pilot permit for {port}'],
  'Port calls': ['{ship} calls at {port}', 'Pilot change off {port}'],
  Logs: ['{ship}, night to {day}', '{ship}, {port} and back'],
  Private: [
    'Your shifts on {ship}',
    'Keys for the office in {port}',
    'Thank you for {day}',
    'Can you stand in on {day}?',
  ],
  Repairs: [
    'Bow thruster of {ship} vibrates',
    'Car deck lift on {ship} is stuck',
    'Cold store on {ship} too warm',
    'Door 7 on {ship} leaks',
  ],
  Maintenance: [
    'Change the oil filters of {ship}',
    'Parts list for the dry dock in {port}',
    'Test the fire pumps on {day}',
  ],
}

export const places = {
  port: ['Kiel', 'Gothenburg', 'Oslo', 'Turku', 'Klaipeda', 'Bergen', 'Rostock', 'Visby'],
  ship: ['MS Polaris', 'MS Aurora', 'MS Vega', 'MS Capella', 'MS Sirius', 'MS Borealis'],
  day: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'],
}

/** The first sentence of a post, by its form's type. */
export const openings: Record<string, string> = {
  discussion: 'Here is what we know so far, and what it means for your next shift.',
  video: 'Three minutes that are worth your coffee break.',
  speaker: 'Our guest talks for half an hour and then takes your questions.',
  custom: 'Calm sea, wind from the south-west, nothing out of the ordinary.',
  task: 'Please take care of this before the ship leaves, and tick it off here.',
  help_desk: 'It worked yesterday, and I have restarted it twice.',
  ticketing: 'Noticed on the last crossing; we can sail, but not for long.',
  event: 'Please answer below, so that we can plan food and shifts.',
  event_vo: 'Times are those of the harbour office.',
  training: 'The course takes 40 minutes and can be stopped at any time.',
  policy: 'Please read the new version and confirm it.',
  pocket_listing: 'Quiet, furnished, ten minutes by bike from the terminal.',
}
export const sentences = [
  'Questions? Write a comment, or call the office in {port}.',
  'Nothing changes for colleagues on {ship}.',
  'Please tell your team: not everybody looks in here every day.',
  'You find the same on the board in the crew mess.',
  'Thanks to everybody who helped with this.',
  'More will follow on {day}.',
]
