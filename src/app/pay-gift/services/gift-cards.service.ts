import { Service } from '@angular/core';

/** How a gift is dressed. The id travels with the gift, so that the receiver sees the same envelope. */
export type GiftTemplate = {
  /** The first digit stands for the category. */
  id: string;
  category: string;
  tampleatName: string;
  /** The address of the picture. */
  tampleat: string;
  frontEnvelopeColor: string;
  backEnvelopeColor: string;
};

const PICTURES = '/assets/images/Gift-Enhancement/';

const template = (
  id: string,
  category: string,
  tampleatName: string,
  picture: string,
  frontEnvelopeColor: string,
  backEnvelopeColor: string,
): GiftTemplate => ({
  id,
  category,
  tampleatName,
  tampleat: PICTURES + picture,
  frontEnvelopeColor,
  backEnvelopeColor,
});

/** The envelopes for gifts. None may go: gifts that were sent long ago still show theirs. */
@Service()
export class GiftCardsService {
  readonly giftData2022: readonly GiftTemplate[] = [
    template('101', 'Newborn', 'NewbornBabyGirl', 'cute-girl.svg', '#FADBDB', '#F08A94'),
    template('102', 'Newborn', 'NewbornBabyBoy', 'babyboy.svg', '#E6EDF0', '#A6CFEE'),
    template('201', 'Birthday', 'Birthday1', 'birthday-cakee.svg', '#A173AB', '#F7F5F2'),
    template('202', 'Birthday', 'Birthday2', 'gift-birth.svg', '#F7F5F2', '#8FBFE3'),
    template('301', 'Marriage', 'Marriage1', 'marrige-2.png', '#E6F0F7', '#A173AB'),
    template('302', 'Marriage', 'Marriage1', 'marrige-2.png', '#E6F0F7', '#7AABDE'),
    template('401', 'Graduation', 'Graduation1', 'gradu-1.svg', '#FADED1', '#EB6E4F'),
    template('402', 'Graduation', 'Graduation1', 'graduation-2.png', '#E6F0F7', '#69B0DE'),
    template('802', 'NewHome', 'NewHome1', 'welcome-home-1.png', '#F7F5F2', '#F29678'),
    template('801', 'NewHome', 'NewHome1', 'welcomehome.png', '#F7F5F2', '#F08A94'),
    template('601', 'Eidadha', 'Eidadha1', 'eid-aladha-1.png', '#000000', '#8FBFE3'),
    template('602', 'Eidadha', 'Eidadha1', 'e-aladha.png', '#F7F5F2', '#F08A94'),
    template('501', 'Eidfetr', 'Eidfetr1', 'eid-alfiter-1.svg', '#F7F5F2', '#E85970'),
    template('502', 'Eidfetr', 'Eidfetr1', 'eid-alfiter-2.svg', '#F7F5F2', '#8FBFE3'),
    template('701', 'Recovery', 'Recovery1', 'recovery-1.png', '#CCE0F2', '#FFE37D'),
    template('702', 'Recovery', 'Recovery1', 'recovery-2.png', '#FFF6F5', '#A173AB'),
  ];
}
