import { Reply } from '@quorvin-mobile/utility';

/** How the back end wants to make sure who asks. The next screen gets it in its address. */
export type AuthenticationInfo = {
  functionId?: string;
  /** The number to which the code goes. */
  maskedMobileNumber?: string;
  otherAuthenticationMethods?: string[];
  preferredAuthenticationMethod?: string;
  transactionId?: string;
};

export type AuthenticationReply<T = unknown> = Reply<T> & { authentication?: AuthenticationInfo };

/** These members alone, whatever else the reply carries. */
export const handOver = ({
  functionId,
  maskedMobileNumber,
  otherAuthenticationMethods,
  preferredAuthenticationMethod,
  transactionId,
}: AuthenticationInfo = {}): AuthenticationInfo => ({
  functionId,
  maskedMobileNumber,
  otherAuthenticationMethods,
  preferredAuthenticationMethod,
  transactionId,
});
