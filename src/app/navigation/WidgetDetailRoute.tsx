import { plainScreen } from '../../ui/navigation/PlainScreen';

export default plainScreen('widget-detail');
