/*
 * Answers a list of mobile numbers with one record for each, in the order in which they were asked
 * for, telling which of them belong to a customer with a wallet.
 */
import { fullName, type Customer } from '../bank/customer.ts';
import { findCustomer } from '../bank/customers.ts';
import type { Family } from '../bank/family.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

const family: Family = [
  {
    method: 'POST',
    path: 'transfer-management/v1/w2w/:walletNumber/friends',
    answer: ({ customer, body }) => {
      const numbers = body['mobileNumbers'];
      if (!Array.isArray(numbers)) throw new Refusal(CODES.invalidData);
      return ok({ friends: (numbers as string[]).map((number) => friend(customer, number)) });
    },
  },
];

function friend(customer: Customer, mobileNumber: string): object {
  const found = findCustomer({ mobileNumber, hasWallet: true });
  // A number without a wallet still gets its record, with empty texts and no picture. It is not
  // eligible, and neither is the customer's own number.
  return {
    walletNumber: found?.walletNumber ?? '',
    nickName: found ? fullName(found) : '',
    mobileNumber,
    favouritFriend: false,
    profileImage: found?.profileImage ?? null,
    frequent: false,
    eligible: !!found && found !== customer,
  };
}

export default family;
