import { page } from './layout';

/** Tickets are black on white, whatever the reader's scheme. */
const style = `<style>
  :root { color-scheme: light; background: #fff; color: #000; }
  h1 { display: none; }
  .ticket { border-bottom: 1px dashed #000; padding: 8px 0; font-size: 17px; overflow-wrap: anywhere; }
  .ticket p { margin: 0; }
  .ticket b { font-size: 21px; }
</style>`;

/** Texts are set as texts: what a passenger is called is no markup. */
const script = `
  const lineOf = (text, tag) => {
    const line = document.createElement(tag || 'p');
    line.textContent = text;
    return line;
  };
  const place = (area) => String(area || '').split('|')[3] || '';
  // The form of an e-ticket may stand for the actual price: its fare, 0 or -1, is a mark then.
  const priceOf = ({ fare, finalFare }) =>
    finalFare === null && fare <= 0 ? '' : Number(fare || 0).toLocaleString('vi-VN') + ' đ';
  function ticketOf(sent, trip) {
    const { code, seatCode, customerInfo, fullName, fromArea, toArea, invoice } = sent;
    const ticket = document.createElement('div');
    ticket.className = 'ticket';
    ticket.style.width = '80mm';
    const passenger = String(customerInfo || '').split('|');
    ticket.append(
      lineOf('Vé ' + code + ' - Ghế ' + String(seatCode).split('|')[0], 'b'),
      lineOf(trip ? trip.time + ' ' + trip.date : ''),
      lineOf(place(fromArea) + ' - ' + place(toArea)),
      lineOf(fullName || passenger[3] || ''),
      lineOf(priceOf(sent)),
      lineOf((invoice && invoice.lookupUrl) || ''),
    );
    return ticket;
  }
  window.addEventListener('message', ({ data, source }) => {
    if (source !== window || !data || !Array.isArray(data.tickets)) return;
    document.getElementById('tickets').replaceChildren(...data.tickets.map((ticket) => ticketOf(ticket, data.trip)));
    tell(String(document.documentElement.scrollHeight));
  });
  tell('ready');`;

/** The operator's print page: it asks for the tickets, lays them out and tells how high it has become. */
export const printPage = () => page('In vé', `${style}<div id="tickets"></div>`, script);
