namespace Kestrova;

public enum InboxItemType { NONE, INFO, REWARD }
