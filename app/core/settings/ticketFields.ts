/** The server's names of a full ticket, asked for when an invoice is made. */
export const TICKET_FIELDS: readonly string[] = `
  Id TripId AgentId TripDate SeatCode IssueDate PickupDate CustomerInfo Status Fare Note PickupInfo Serial
  PaymentInfo Code PassCode FromValid ToValid IsPrgUpdatedDate AgentInfo Surcharge TripAlias CreatedUser
  UserCharge StageCode Deposit Discount FromArea ToArea SeatType Debt CanceledDate CancelInfo Type
  ChargeDate SNote ResponsibilityUser PickOrReturnDate StaffName_REMOVED CancelType NumOfSend
  FirstUserUpdated ExpiredTime PrintStatus IssuedUser NumOfPrint FromStop ToStop TolvanPaymentInfo
  TransferInfo CanceledUser IsDeposit SurchargeUser SurchargeDate CanceledAgentId IsShowOnBKS
  IsPrgCreatedDate IsOPXConfirmed ExtraNote BookingCode PartnerCode Signature SignatureId TaxCode
  Denominator BranchChargeName UserChargeName DropOffInfo DropOffTransferInfo IsReturnTicket IsOpenBusTicket
  BusOperatorStatus FromId ToId PassengerProductMoney TaxCodeAddressInfo TaxCodePhoneInfo TaxCodeCompanyInfo
  BranchChargeActionId_REMOVED BranchChargeActionName_REMOVED CustomerBirthday CallerInfo OriginalAmount
  CollectingAmount PickupTime DropOffPriority DropOffTransferPriority EatingFare MovingConfirm CouponValue
  CouponCode TotalTicket BookingFinalPrice ReceiveTicketDate NotCome KwbDiscountValue PickupSurcharge
  TransferSurcharge ArriveTransferSurcharge SurchargePaymentInfo HasSentSms OfficialFare CollectedAgentFlag
  CollectedAccountReceivable PickupId TransferId DropOffPointId ArriveTransferPointId CollectOnBehalfStaff
  CollectOnBehalfDate CustomerType SurchargeBranchId TicketSource PaymentSource BoardingStatus
  CancelledSource PickupPointLatitude PickupPointLongitude PickupTransferPointLatitude
  PickupTransferPointLongitude DropOffPointLatitude DropOffPointLongitude DropOffTransferPointLatitude
  DropOffTransferPointLongitude DriverTransferId SponsorInfo DropOffSurcharge ReturnCode ReturnDate
  ReturnDiscount PickupPointArea DropOffPointArea TicketShipping TicketShippingAddress TicketShippingArea
  TicketShippingShift TicketShippingDate TicketShippingNote IsPrgStatus CancelFee Refund CallingStatus
  IsZnsSent OrderNumber DropOffTime PickupPriority PickupTransferPriority CollectingInfo Currency
  DiscountType Commission RowVersion ThirdCollectingInfo ThirdCollectingStatus ThirdCollectingUser
  ThirdCollectingDate ThirdCollectingAmount CampaignApplyInfo CreatedType SeatGroupId CustomerAmount
  LastMovedTrip LastMovedDate PublishInvoiceInfo
`
  .trim()
  .split(/\s+/);
