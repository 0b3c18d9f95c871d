import { execFileSync } from 'node:child_process';
import { lstatSync, readFileSync, writeFileSync } from 'node:fs';

/**
 * Brings both phone projects up to date with the package, the plug-ins and the version of package.json.
 * With the word "check" it fails when that changes a file that the repository keeps.
 */
const XCODE = 'ios/App/App.xcodeproj/project.pbxproj';
const KEPT = [
  XCODE,
  'ios/App/CapApp-SPM/Package.swift',
  'android/capacitor.settings.gradle',
  'android/app/capacitor.build.gradle',
];
const isCheck = process.argv[2] === 'check';

// Through a link cap sync writes this machine's paths into the projects.
if (lstatSync('node_modules').isSymbolicLink()) throw new Error('node_modules must not be a link');

const read = (): string[] => KEPT.map((file) => readFileSync(file, 'utf8'));
const before = read();

// Android reads the version by itself.
const { version } = JSON.parse(readFileSync('package.json', 'utf8')) as { version: string };
const versions = /(MARKETING|CURRENT_PROJECT)_VERSION = [^;]+/g;
writeFileSync(XCODE, before[0].replace(versions, `$1_VERSION = ${version}`));
execFileSync('cap', ['sync'], { stdio: isCheck ? 'pipe' : 'inherit', encoding: 'utf8' });

const after = read();
const changed = KEPT.filter((_, index) => before[index] !== after[index]);
if (changed.length) {
  console.log('The phone projects were out of date: commit what cap sync has changed');
  for (const file of changed) console.log(`  ${file}`);
  if (isCheck) process.exitCode = 1;
}
