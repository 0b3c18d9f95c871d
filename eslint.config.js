import angular from 'angular-eslint';
import { dirname, relative, resolve } from 'node:path';
import tseslint from 'typescript-eslint';

const ALIASES = {
  '@quorvin-mobile/utility': 'libs/utility/src/index',
  '@quorvin-mobile/ui': 'libs/ui/src/index',
};
const SCREEN = /\.(component|module)$/;

/** The storey of the house that a file stands on, and for a feature its folder. */
function placeOf(file) {
  const [top, second, third] = file.split('/');
  if (top === 'libs') return { storey: second };
  if (top === 'sibling-app') return { storey: top };
  if (top === 'e2e' && second === 'catalogue') return { storey: second };
  if (top !== 'src' || second !== 'app' || !file.slice(8).includes('/')) return { storey: 'root' };
  return third === 'pay-shared' || third === 'pay-utility'
    ? { storey: 'shared' }
    : { storey: 'feature', feature: third };
}

function mayImport(from, to, file) {
  if (from.storey === 'root') return to.storey !== 'sibling-app';
  if (['sibling-app', 'catalogue'].includes(from.storey)) return true;
  // The text tables, for the tests.
  if (from.storey === 'utility') return to.storey === 'utility' || file.startsWith('src/assets/');
  if (from.storey === 'ui') return ['ui', 'utility'].includes(to.storey);
  if (to.storey === 'sibling-app') return false;
  // Features and the shared parts may use a feature's services, never its screens.
  return to.storey !== 'feature' || to.feature === from.feature || !SCREEN.test(file);
}

const houseRules = {
  rules: {
    'one-way': {
      create: (context) => ({
        ImportDeclaration(node) {
          const name = node.source.value;
          const here = relative(context.cwd, context.filename);
          const target = ALIASES[name] ?? relative(context.cwd, resolve(dirname(here), name));
          if (!ALIASES[name] && !name.startsWith('.')) return;
          const [from, to] = [placeOf(here), placeOf(target)];
          if (mayImport(from, to, target)) return;
          const isNeighbour =
            to.storey === 'feature' && ['feature', 'shared'].includes(from.storey);
          const advice = isNeighbour ? ': use its service, or move the part to pay-shared' : '';
          context.report({ node, message: `This file must not import ${target}${advice}` });
        },
      }),
    },
  },
};

export default tseslint.config(
  { ignores: ['dist', 'test-results', '.angular', 'android', 'ios', 'node_modules', 'src/assets'] },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.recommended, ...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    plugins: { house: houseRules },
    rules: {
      'house/one-way': 'error',
      '@angular-eslint/prefer-standalone': 'off',
      '@angular-eslint/no-output-native': 'off',
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_' },
      ],
      'no-console': ['error', { allow: ['error', 'debug'] }],
      eqeqeq: 'error',
    },
  },
  {
    files: ['src/**/*.ts', 'libs/**/*.ts', 'backend/**/*.ts'],
    ignores: ['**/*.test.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            ':matches(BinaryExpression, AssignmentExpression)[operator=/^\\+=?$/][right.type!="Literal"] > :matches(CallExpression[callee.name=/^(Number|parseFloat)$/], UnaryExpression[operator="+"])',
          message: 'Amounts are added by `sum` of libs/utility/src/lib/money, exact to the halala.',
        },
      ],
    },
  },
  { files: ['tools/**', 'backend/**', 'e2e/**'], rules: { 'no-console': 'off' } },
  {
    files: ['libs/*/src/index.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ExportNamedDeclaration[exportKind!="type"]',
          message: 'Only "export *": a named export puts the whole library into the first load.',
        },
      ],
    },
  },
  {
    files: ['**/*.html'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
  },
);
