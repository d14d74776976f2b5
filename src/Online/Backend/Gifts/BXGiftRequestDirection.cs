namespace Brevix;

public enum BXGiftRequestDirection { GIFT_REQUEST, GIFT_REPLY }
