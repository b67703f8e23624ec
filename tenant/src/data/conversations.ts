/** What readers say below a post: a remark, what the author answers, and what the reader says to that. */
const general = [
  ['Thanks, that is good to know before the weekend.'],
  ['Does this hold for the night shift, too?', 'Yes, for all shifts.', 'Perfect, I will tell the others.'],
  ['I have put it up in the crew mess.', 'Thank you, that helps a lot.'],
  ['Who do I ask when the office is closed?', 'The duty officer. The number is on the back of your badge.'],
  ['Finally! We have waited for this since spring.'],
  ['Can we talk about it at the next meeting?', 'Gladly. Ten minutes should do.', 'I will bring the coffee.'],
  ['The colleagues from the other ship would like to see this.', 'I will ask them to join the room.'],
  ['Well explained, even I have understood it.'],
]
/**
 * The place in a conversation decides who speaks: writeComments gives 0 and 2 to a reader and 1 to
 * the author of the post, so the texts have to alternate.
 */
const repairs = [
  ['I can have a look after lunch.', 'That would be great. The key is at the bridge.', 'Got it, I am on my way.'],
  ['We had the same last winter. It was a loose cable.', 'Not this time, I have checked all of them.'],
  ['Is it urgent, or can it wait until we are in port?', 'It can wait, but not much longer.'],
  ['The spare part comes on Thursday.'],
]
const meetings = [
  ['Count me in!'],
  ['I can only come an hour later. Is that all right?', 'Of course. We save you a seat.'],
  ['Shall I bring something?', 'A warm jacket, it is windy out there.', 'And cake, then.'],
  ['Sorry, I am at sea that day. Next time!'],
]

/**
 * writeComments draws its first conversation by the length of this list, so one more or one less
 * changes the comments below posts of that kind.
 */
export const conversationsOn = (formType: string) => {
  if (['help_desk', 'ticketing', 'task'].includes(formType)) return [...repairs, ...general]
  // Whatever starts with event gets 12 conversations, the 4 about meetings first. Other types get
  // the general list itself and no copy, so callers must not change it.
  return formType.startsWith('event') ? [...meetings, ...general] : general
}
