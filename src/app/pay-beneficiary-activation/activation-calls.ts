const OPTIONS = 'Beneficiary_activation.Options.';
const PAGE = 'Beneficiary_activation.Activation_page.';

/** Who calls whom: the words of both screens, by the `type` in the page's address. */
export const ACTIVATION_CALLS = [
  {
    type: 'bank_call_beneficiary',
    title: `${OPTIONS}Receive_call_from_the_bank`,
    offer: `${OPTIONS}Recive_call_description`,
    message: `${OPTIONS}Recive_call_description`,
    steps: [`${PAGE}Please_answer`, `${PAGE}Enter_temp_password`],
  },
  {
    type: 'beneficiary_call_bank',
    title: `${OPTIONS}Calling_the_bank`,
    offer: `${OPTIONS}Calling_the_bank_description`,
    message: `${PAGE}Please_call`,
    steps: [
      `${PAGE}Call_given_numbers`,
      `${PAGE}Press_the_number_four`,
      `${PAGE}Enter_temp_password`,
    ],
  },
];
