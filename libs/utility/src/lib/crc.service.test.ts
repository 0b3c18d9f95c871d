import { TestBed } from '@angular/core/testing';
import { Crc } from './crc.service';

it('gives the published check value of every routine', () => {
  const { CRCMaster } = TestBed.inject(Crc);
  CRCMaster.init();
  expect(CRCMaster.Calculate('123456789', 'ASCII')).toEqual({ crc16: 'BB3D' });
  const values = {
    CRC8: 0xdd,
    CRC16: 0xbb3d,
    CRC16Sick: 0x56a6,
    CRC16Modbus: 0x4b37,
    CRCXModem: 0x31c3,
    CRCFFFF: 0x29b1,
    CRC1D0F: 0xe5cc,
    CRCKermit: 0x8921,
    CRCDNP: 0x82ea,
    CRC32: 0xcbf43926,
  };
  for (const routine of Object.keys(values) as (keyof typeof values)[])
    expect([routine, CRCMaster[routine]()]).toEqual([routine, values[routine]]);
});

it.each([
  { text: '31 32\t33', cleaned: '123' },
  { text: '4a4', cleaned: 'J\u0004' },
  { text: '', cleaned: undefined },
  { text: '3G', cleaned: undefined },
])('reads the hex text "$text"', ({ text, cleaned }) => {
  const told = vi.spyOn(window, 'alert').mockReturnValue();
  const { CRCMaster } = TestBed.inject(Crc);
  const crc = CRCMaster.Calculate(text, 'HEX');
  expect(crc && CRCMaster.CleanedString).toBe(cleaned);
  expect(told).toHaveBeenCalledTimes(cleaned ? 0 : 1);
});
