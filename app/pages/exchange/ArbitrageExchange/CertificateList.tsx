import { ListFooter } from 'app/components/list/ListFooter';
import { ListView } from 'app/components/list/ListView';
import { useDispatch } from 'app/core/store/hooks';
import type { ExchangeCertificate } from 'app/domain/exchange';
import { CertificateCard } from './CertificateCard';

const renderRow = (certificate: ExchangeCertificate) => <CertificateCard certificate={certificate} />;

export function CertificateList() {
  const dispatch = useDispatch();
  return (
    <ListView
      onFetch={(param) => dispatch({ type: 'arbitrage/getCertificatesData', param })}
      renderRow={renderRow}
      emptyIconType="kongyemianduihuanzige"
      emptyText="您还没有兑换资格~"
      paginationAllLoadedView={() => <ListFooter noMore />}
    />
  );
}
