import { fullName, memory, type Customer } from '../bank/customer.ts';
import type { Family } from '../bank/family.ts';
import { CODES, ok, Refusal } from '../bank/reply.ts';

type Group = Record<string, unknown>;

const family: Family = [
  {
    method: 'GET',
    path: 'core-management/v1/wallet/:walletNumber',
    answer: ({ customer }) => ok(details(customer)),
  },
  {
    method: 'POST',
    path: 'core-management/v1/wallet/:walletNumber/update',
    answer: ({ customer, body }) => {
      update(customer, body);
      return ok();
    },
  },
  {
    method: 'GET',
    path: 'core-management/v1/wallet/:walletNumber/limits',
    answer: ({ customer }) => ok({ limits: customer.limits }),
  },
  {
    method: 'GET',
    path: 'core-management/v1/founding/is-active',
    answer: ({ customer }) => ok({ isActive: customer.foundingTheme }),
  },
];

const details = (customer: Customer): object => ({
  walletNumber: customer.walletNumber,
  availableBalance: Number(customer.balance),
  viban: customer.iban,
  walletTier: customer.tier,
  fullName: fullName(customer),
  profileImage: customer.profileImage,
  idExpired: customer.idExpired,
  dormant: customer.dormant,
  basicTier: customer.basicTier,
  passwordMigrated: customer.passwordMigrated,
  accountBasicInfoCompleted: customer.accountBasicInfoCompleted,
  nationalAddressComplete: customer.nationalAddressComplete,
  userUnderReview: customer.userUnderReview,
  walletRisk: customer.walletRisk,
  ...profileOf(customer),
});

/** What customers tell about themselves, by the member names of the wallet's record. */
const profileOf = (customer: Customer): Group =>
  memory<Group>(customer, 'profile', () => ({
    pep: false,
    hasVat: null,
    vatRegistrationNumber: null,
    ...(customer.accountBasicInfoCompleted && {
      workDetails: { industry: 'Najd Bakeries', jobTitle: '1', occupation: '1' },
      accountBasicInfo: { incomeSource: 'Payroll', monthlyIncomeAmount: '3' },
    }),
    ...(customer.nationalAddressComplete && {
      addressDetails: {
        buildingNumber: '3421',
        street: 'King Fahd Road',
        district: 'Al Olaya',
        additionalNumber: '6712',
        unitNumber: '4',
      },
    }),
    userContactInfo: customer.nationalAddressComplete ? { city: '1', postalCode: '12211' } : {},
  }));

/** Keeps what the application sends; a group keeps the members that are not sent with it. */
function update(customer: Customer, body: Group): void {
  const { deviceInfo: _, updateClassificationInfo: __, ...told } = body;
  const { profileImage, bioRecognition, isPep, incomeSource, monthlyIncomeAmount, ...rest } = told;
  if (incomeSource === 'Other' && !rest['otherIncomeSource'])
    throw new Refusal(CODES.incomeSourceMissing);
  if (typeof profileImage === 'string') customer.profileImage = profileImage;
  if (typeof bioRecognition === 'boolean') customer.bioRecognition = bioRecognition;
  if (isPep) Object.assign(customer, { userUnderReview: true, walletRisk: 'H' });
  if (incomeSource) customer.accountBasicInfoCompleted = true;
  if (rest['addressDetails']) customer.nationalAddressComplete = true;

  const profile = profileOf(customer);
  if (isPep) profile['pep'] = true;
  if (incomeSource) profile['accountBasicInfo'] = { incomeSource, monthlyIncomeAmount };
  for (const [member, value] of Object.entries(rest))
    profile[member] = isGroup(value) ? { ...(profile[member] as Group), ...value } : value;
}

const isGroup = (value: unknown): value is Group => typeof value === 'object' && value !== null;

export default family;
