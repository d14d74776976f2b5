namespace Kestrova;

/// The codes of events for the maker's analytics.
public enum HVENUM
{
    NONE = -1, CLOSE = 6, BUY,
    MissionWin = 100, MissionFail, MissionQuit,

    /// What leads to the shop.
    EnergyBnt = 111, GoldBtn, CashBtn, PopUp,
}
