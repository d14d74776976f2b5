namespace Kestrova;

/// <summary>Codes that stand for values in analytics events, such as a screen, a mission's result or a way into the shop.</summary>
public enum HVENUM
{
    NONE = -1, SOURCE, SINK, YES, NO,

    /// <summary>The mission has no objective.</summary>
    NOOBJ_Define,

    /// <summary>Nothing sends this code.</summary>
    NOCH_Define,

    CLOSE, BUY,
    Premium = 11, Standard, Energy, XP, TechCurrency, WeaponCurrency, BattleTokens, Tickets, Currency5,
    DefaultLogin = 40, FaceBookLogin,
    Screen_Hanger = 50, Screen_Mission, Screen_Home, Screen_Store, Screen_LeEvent, Screen_Option, Screen_PlayerProfile,
    MissionWin = 100, MissionFail, MissionQuit,

    /// <summary>What leads to the shop.</summary>
    StoreBtn = 110, EnergyBnt, GoldBtn, CashBtn, PopUp,
}
