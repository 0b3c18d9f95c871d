import './trial-routes';
import '../../src/main';
