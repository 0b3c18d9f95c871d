const EID = 'كل عام وأنت بخير، أعاده الله عليك وعلى أهلك بالصحة والعافية والسعادة والخير الدائم';
const CONGRATULATIONS =
  'ألف مبروك من القلب، أسأل الله أن يجعلها بداية لأيام مليئة بالفرح والنجاح، وأن يبارك لك في كل خطوة، وأن يحقق لك كل ما تتمناه';
const FROM_THE_HEART = 'هدية بسيطة من القلب، وأتمنى أن ترسم على وجهك بسمة';

/** Messages for customers who look for words. */
export const SUGGESTED_TEXTS = [
  EID,
  CONGRATULATIONS,
  FROM_THE_HEART,
  EID,
  CONGRATULATIONS,
  FROM_THE_HEART,
  CONGRATULATIONS,
];
