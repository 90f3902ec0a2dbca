/*
 * Holds the Vietnamese help texts for the total score and for each type of incident, looked up by
 * the type's number. Because the record is keyed by IncidentType, a type added there without a
 * text here fails to compile.
 */
import type { IncidentType } from '@/domain/quality';

/**
 * The text gives two routes to one figure: 6 penalty points over 300 purchases make 2%, and the
 * scores of the single types, say 1.5% and 0.5%, add up to the same 2%.
 */
export const scoreDescription = 'Tổng điểm sự cố (%) = Tổng điểm phạt / Tổng lượt mua = Tổng các điểm sự cố';

/** What each type of incident is about. */
export const typeDescriptions: Readonly<Record<IncidentType, string>> = {
  16515: 'Nhà xe không cung cấp dịch vụ đúng như mô tả khi khách đặt vé về điểm đón/trả/trung chuyển.',
  16512:
    'Nhà xe thay đổi giá tiền (tăng giá vé, phụ thu thêm tiền hành lý, hàng hoá, trẻ em...) không đúng như mô tả khi khách đặt vé.',
  16513:
    'Khách không đồng ý sử dụng dịch vụ di chuyển trong trường hợp nhà xe không thể cung cấp dịch vụ đúng như mô tả khi khách đặt vé về tổng thể chất lượng chuyến xe, giá tiền, quá trình di chuyển, điểm đón/trả/trung chuyển, giờ đón/trả/trung chuyển, thời gian di chuyển.',
  16514:
    "Nhà xe thay đổi giờ đón sớm >30' hoặc trễ >60' so với giờ đón dự kiến khi khách đặt vé. Lịch trình di chuyển kéo dài hơn mô tả khi khách đặt vé làm khách làm ảnh hưởng tới kế hoạch khác của khách.",
  16517:
    'Nhà xe cung cấp dịch vụ không đúng như mô tả khi khách đặt vé về tổng thể chất lượng chuyến xe, các tiện ích trên xe, thái độ phục vụ của nhân viên nhà xe...',
  16516:
    'Nhà xe cung cấp dịch vụ không đúng như mô tả khi khách đặt vé về: tên nhà xe, loại xe, vị trí chỗ ngồi. Tài xế lái xe không an toàn hoặc chất lượng xe không tốt dẫn đến khách cảm thấy không an toàn (lạng lách, rung lắc, hoặc hư cửa/sàn/dây an toàn...).',
};
