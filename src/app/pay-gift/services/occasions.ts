/** What gifts are given for, in the order in which customers choose. `name` is the category of the envelopes. */
export const OCCASIONS = [
  { name: 'Eidfetr', text: 'GFT_CAT_FITR', icon: 'Eidfetr' },
  { name: 'Eidadha', text: 'GFT_CAT_ADHA', icon: 'Eidadha' },
  { name: 'Birthday', text: 'GFT_CAT_BIRTH', icon: 'cake' },
  { name: 'Graduation', text: 'GFT_CAT_GRADUATION', icon: 'graduate' },
  { name: 'NewHome', text: 'GFT_CAT_WELCOME', icon: 'Newhome' },
  { name: 'Marriage', text: 'GFT_CAT_MARRIAGE', icon: 'wedding-rings' },
  { name: 'Newborn', text: 'GFT_CAT_BABY', icon: 'baby-boy' },
  { name: 'Recovery', text: 'GFT_CAT_RECOVERY', icon: 'recovery' },
].map(({ icon, ...occasion }) => ({
  ...occasion,
  icon: `url('/assets/images/gift/sendGift/giftIcon/${icon}.svg')`,
}));
