import type { LoadingState } from 'app/core/store/loading';
import type { Model } from 'app/core/store/model';
import { type ActivityActions, type ActivityState, activity } from './activity';
import { type ArbitrageActions, type ArbitrageState, arbitrage } from './arbitrage';
import { type ArticleActions, type ArticleState, article } from './article';
import { type AuthActions, type AuthState, auth } from './auth';
import { type BankCardActions, type BankCardState, bankCard } from './bankCard';
import { type BillActions, type BillState, bill } from './bill';
import { type CameraActions, type CameraState, camera } from './camera';
import { type CardpassActions, type CardpassState, cardpass } from './cardpass';
import { type CartActions, type CartState, cart } from './cart';
import { type ConfigActions, type ConfigState, config } from './config';
import { type DataCenterActions, type DataCenterState, dataCenter } from './dataCenter';
import { type DesignActions, type DesignState, design } from './design';
import { type FeedbackActions, type FeedbackState, feedback } from './feedback';
import { type FootprintActions, type FootprintState, footprint } from './footprint';
import { type HelpActions, type HelpState, help } from './help';
import { type HomeActions, type HomeState, home } from './home';
import { type HotSellActions, type HotSellState, hotSell } from './hotSell';
import { type InvoiceActions, type InvoiceState, invoice } from './invoice';
import { type ItemActions, type ItemState, item } from './item';
import { type LotteryActions, type LotteryState, lottery } from './lottery';
import { type MallActions, type MallState, mall } from './mall';
import { type MaterialActions, type MaterialState, material } from './material';
import { type MemberActions, type MemberState, member } from './member';
import { type NewsActions, type NewsState, news } from './news';
import { type OrderActions, type OrderState, order } from './order';
import { type PageActions, type PageState, page } from './page';
import { type PayActions, type PayState, pay } from './pay';
import { type PreorderActions, type PreorderState, preorder } from './preorder';
import { type ProbationActions, type ProbationState, probation } from './probation';
import { type PushActions, type PushState, push } from './push';
import { type QCodeActions, type QCodeState, qCode } from './qCode';
import { type QuizActions, type QuizState, quiz } from './quiz';
import { type RefundActions, type RefundState, refund } from './refund';
import { type RetailerActions, type RetailerState, retailer } from './retailer';
import { type RouterActions, type RouterState, router } from './router';
import { type SearchActions, type SearchState, search } from './search';
import { type SeckillingActions, type SeckillingState, seckilling } from './seckilling';
import { type SellerActions, type SellerState, seller } from './seller';
import { type SeoActions, type SeoState, seo } from './seo';
import { type ShareActions, type ShareState, share } from './share';
import { type ShopActions, type ShopState, shop } from './shop';
import {
  type SpecialityStoresActions,
  type SpecialityStoresState,
  specialityStores,
} from './specialityStores';
import { type SystemActions, type SystemState, system } from './system';
import { type UserActions, type UserState, user } from './user';
import { type WalletActions, type WalletState, wallet } from './wallet';

export interface RootState {
  loading: LoadingState;
  router: RouterState;
  system: SystemState;
  home: HomeState;
  user: UserState;
  feedback: FeedbackState;
  shop: ShopState;
  item: ItemState;
  cart: CartState;
  search: SearchState;
  order: OrderState;
  pay: PayState;
  page: PageState;
  news: NewsState;
  help: HelpState;
  article: ArticleState;
  activity: ActivityState;
  footprint: FootprintState;
  seckilling: SeckillingState;
  push: PushState;
  invoice: InvoiceState;
  share: ShareState;
  seo: SeoState;
  preorder: PreorderState;
  refund: RefundState;
  camera: CameraState;
  member: MemberState;
  arbitrage: ArbitrageState;
  mall: MallState;
  cardpass: CardpassState;
  quiz: QuizState;
  lottery: LotteryState;
  design: DesignState;
  hotSell: HotSellState;
  specialityStores: SpecialityStoresState;
  dataCenter: DataCenterState;
  probation: ProbationState;
  seller: SellerState;
  material: MaterialState;
  retailer: RetailerState;
  wallet: WalletState;
  config: ConfigState;
  bankCard: BankCardState;
  bill: BillState;
  auth: AuthState;
  qCode: QCodeState;
}

/** All actions, with their fields and the result of `dispatch`. */
export interface Actions
  extends RouterActions,
    SystemActions,
    HomeActions,
    UserActions,
    FeedbackActions,
    ShopActions,
    ItemActions,
    CartActions,
    SearchActions,
    OrderActions,
    PayActions,
    PageActions,
    NewsActions,
    HelpActions,
    ArticleActions,
    ActivityActions,
    FootprintActions,
    SeckillingActions,
    PushActions,
    InvoiceActions,
    ShareActions,
    SeoActions,
    PreorderActions,
    RefundActions,
    CameraActions,
    MemberActions,
    ArbitrageActions,
    MallActions,
    CardpassActions,
    QuizActions,
    LotteryActions,
    DesignActions,
    HotSellActions,
    SpecialityStoresActions,
    DataCenterActions,
    ProbationActions,
    SellerActions,
    MaterialActions,
    RetailerActions,
    WalletActions,
    ConfigActions,
    BankCardActions,
    BillActions,
    AuthActions,
    QCodeActions {}

/** All models. They are registered in this order. */
export const models = [
  router,
  system,
  home,
  user,
  feedback,
  shop,
  item,
  cart,
  search,
  order,
  pay,
  page,
  news,
  help,
  article,
  activity,
  footprint,
  seckilling,
  push,
  invoice,
  share,
  seo,
  preorder,
  refund,
  camera,
  member,
  arbitrage,
  mall,
  cardpass,
  quiz,
  lottery,
  design,
  hotSell,
  specialityStores,
  dataCenter,
  probation,
  seller,
  material,
  retailer,
  wallet,
  config,
  bankCard,
  bill,
  auth,
  qCode,
] as unknown as readonly Model[];
