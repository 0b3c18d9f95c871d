const target = `http://127.0.0.1:${process.env.BANK_PORT ?? 4300}`;

/** The browser reads the session token only from its own origin, so the bank stands behind it. */
export default { '/quorvinpay': { target }, '/gateway': { target }, '/local/': { target } };
