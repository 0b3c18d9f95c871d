import { Service } from '@angular/core';

const INVALID_HEX = "String doesn't seem to be a valid Hex input.";

/** Moves eight bits through the register, the lowest first. */
function shiftDown(register: number, polynomial: number): number {
  for (let bit = 0; bit < 8; bit++) register = (register >>> 1) ^ (register & 1 ? polynomial : 0);
  return register;
}

function shiftUp(register: number, polynomial: number): number {
  for (let bit = 0; bit < 8; bit++)
    register = ((register << 1) ^ (register & 0x8000 ? polynomial : 0)) & 0xffff;
  return register;
}

const swapBytes = (word: number): number => ((word & 0xff) << 8) | (word >>> 8);

/** Checksums of one text: `Calculate` takes it, the other routines read it. */
class CrcMaster {
  StringToCheck = '';
  CleanedString = '';
  readonly CRCTableDNP: number[] = [];

  /** `CRCDNP` needs its table. */
  init(): void {
    this.CRCDNPInit();
  }

  /** Any input type but "ASCII" means hex digits. Answers nothing when they are none. */
  Calculate(str: string, inputType: string): { crc16: string } | undefined {
    this.StringToCheck = str;
    if (!this.CleanString(inputType)) return undefined;
    return { crc16: this.CRC16().toString(16).toUpperCase() };
  }

  CleanString(inputType: string): boolean {
    if (inputType === 'ASCII') {
      this.CleanedString = this.StringToCheck;
      return true;
    }
    if (!/^[\da-f \t]+$/i.test(this.StringToCheck)) {
      alert(INVALID_HEX);
      return false;
    }
    this.CleanedString = this._hexStringToString(this.StringToCheck.replace(/[ \t]/g, ''));
    return true;
  }

  _hexStringToString(hex: string): string {
    const pairs = hex.match(/..?/g) ?? [];
    return pairs.map((pair) => String.fromCharCode(parseInt(pair, 16))).join('');
  }

  _stringToBytes(text: string): number[] {
    return this.codes(text).flatMap((code) => (code > 0xff ? [code >>> 8, code & 0xff] : [code]));
  }

  CRC8(): number {
    return this.codes().reduce((sum, code) => (sum + code) & 0xff, 0);
  }

  CRC16(): number {
    return this.reflected(0xa001, 0);
  }

  CRC16Modbus(): number {
    return this.reflected(0xa001, 0xffff);
  }

  CRC16Sick(): number {
    let previous = 0;
    const register = this.codes().reduce((sum, code) => {
      const word = (previous << 8) | code;
      previous = code;
      return ((sum << 1) ^ (sum & 0x8000 ? 0x8005 : 0) ^ word) & 0xffff;
    }, 0);
    return swapBytes(register);
  }

  CRCXModem(): number {
    return this.straight(0);
  }

  CRCFFFF(): number {
    return this.straight(0xffff);
  }

  CRC1D0F(): number {
    return this.straight(0x1d0f);
  }

  CRCKermit(): number {
    const low = this.codes().map((code) => code & 0xff);
    return swapBytes(low.reduce((sum, code) => shiftDown(sum ^ code, 0x8408), 0));
  }

  CRCDNPInit(): void {
    for (let byte = 0; byte < 256; byte++) this.CRCTableDNP[byte] = shiftDown(byte, 0xa6bc);
  }

  CRCDNP(): number {
    const table = this.CRCTableDNP;
    const next = (sum: number, code: number): number => (sum >>> 8) ^ table[(sum ^ code) & 0xff];
    return 0xffff - swapBytes(this.codes().reduce(next, 0));
  }

  CRC32(): number {
    const bytes = this._stringToBytes(this.CleanedString);
    return ~bytes.reduce((sum, byte) => shiftDown(sum ^ byte, 0xedb88320), -1) >>> 0;
  }

  private codes(text = this.CleanedString): number[] {
    return Array.from({ length: text.length }, (_, at) => text.charCodeAt(at));
  }

  private reflected(polynomial: number, initial: number): number {
    return this.codes().reduce((sum, code) => shiftDown(sum ^ code, polynomial), initial);
  }

  private straight(initial: number): number {
    const next = (sum: number, code: number): number => shiftUp(sum ^ ((code & 0xff) << 8), 0x1021);
    return this.codes().reduce(next, initial);
  }
}

/** Checks what a scanned code says about itself. */
@Service()
export class Crc {
  readonly CRCMaster = new CrcMaster();
}
