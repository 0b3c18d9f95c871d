/** The query with which the bank's gateway starts an identity check. */
window.getRequestParameters = (poiNumber, language, production, test, token) =>
  new URLSearchParams({ poiNumber, language, production, test, token }).toString();
