export type UserCardRecord = {
  /** An address, or "NO_IMAGE". */
  img: string;
  noImgContent?: string;
  miniImg?: string;
  name: string;
  subname?: string;
  flagImg?: string;
};
