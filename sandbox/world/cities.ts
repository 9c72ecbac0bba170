/** Where players live: the provinces with their larger cities. */
import { cityData, type CityTable } from '../../src/player/looks/lookTables';
import { sample } from './sample';

const PROVINCES: [province: string, cities: string][] = [
  ['北京', '北京'],
  ['天津', '天津'],
  ['上海', '上海'],
  ['重庆', '重庆'],
  ['河北', '石家庄 唐山 秦皇岛 邯郸 保定'],
  ['山西', '太原 大同 运城'],
  ['内蒙古', '呼和浩特 包头 赤峰'],
  ['辽宁', '沈阳 大连 鞍山 锦州'],
  ['吉林', '长春 吉林 延边'],
  ['黑龙江', '哈尔滨 齐齐哈尔 大庆'],
  ['江苏', '南京 苏州 无锡 徐州 扬州 南通'],
  ['浙江', '杭州 宁波 温州 绍兴 金华'],
  ['安徽', '合肥 芜湖 亳州 安庆'],
  ['福建', '福州 厦门 泉州 漳州'],
  ['江西', '南昌 九江 赣州 景德镇'],
  ['山东', '济南 青岛 烟台 潍坊 临沂'],
  ['河南', '郑州 洛阳 许昌 南阳 开封'],
  ['湖北', '武汉 襄阳 荆州 宜昌 赤壁'],
  ['湖南', '长沙 岳阳 衡阳 常德'],
  ['广东', '广州 深圳 珠海 佛山 东莞 汕头'],
  ['广西', '南宁 桂林 柳州 北海'],
  ['海南', '海口 三亚'],
  ['四川', '成都 绵阳 德阳 南充 乐山 宜宾'],
  ['贵州', '贵阳 遵义 安顺'],
  ['云南', '昆明 大理 曲靖 丽江'],
  ['西藏', '拉萨 日喀则'],
  ['陕西', '西安 汉中 咸阳 宝鸡'],
  ['甘肃', '兰州 天水 酒泉'],
  ['青海', '西宁 海东'],
  ['宁夏', '银川 石嘴山'],
  ['新疆', '乌鲁木齐 喀什 伊犁'],
  ['香港', '香港'],
  ['澳门', '澳门'],
  ['台湾', '台北 高雄 台中 台南'],
];
const CITIES_OF_A_PROVINCE = 100;

export const CITIES = PROVINCES.flatMap(([province, cities], i) =>
  cities.split(' ').map((city, n) => ({ pid: i + 1, province, cid: (i + 1) * CITIES_OF_A_PROVINCE + n + 1, city })),
);

const cityTable = (): CityTable => ({ '1': Object.fromEntries(CITIES.map((row) => [row.cid, row])) });

export const tables = [sample(cityData, cityTable)];
