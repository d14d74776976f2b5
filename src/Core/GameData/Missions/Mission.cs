namespace Kestrova;

/// <summary>The missions; the names are their keys in data and saves, the numbers stand in data files.</summary>
public enum Mission
{
    None, Story_T1_M1, Story_T1_M2, Story_T1_M3, Story_T1_M4, Story_T1_M5, Story_T1_M6,
    Story_T2_M1, Story_T2_M2, Story_T2_M3, Story_T2_M4, Story_T2_M5, Story_T2_M6, Story_T2_M7, Story_T2_M8,
    Story_T3_M1, Story_T3_M2, Story_T3_M3, Story_T3_M4, Story_T3_M5, Story_T3_M6, Story_T3_M7, Story_T3_M8,
    Story_T4_M1, Story_T4_M3 = 25,

    /// <summary>The game has no mission of this name, nor of the next four.</summary>
    Small_Town_01 = 1000, Small_Town_02, Small_Town_03, Small_Town_04, Small_Town_05,

    /// <summary>Stands for the mission of the day.</summary>
    DailyMission_Templet1 = 2000,

    /// <summary>The match against others.</summary>
    PVP_Templet1,

    /// <summary>The missions of live events.</summary>
    Event_NightFreight = 3000, Event_BorrowedTime, Event_WhiteSilence, Event_LongHerd, Event_OrchardFire, Event_Blackout,
    Event_TwelveLances, Event_HighTide, Event_ColdEngines, Event_HammerOnly, Event_ColdBarrel, Event_NoMoon,

    Challenge_T1_C1 = 10000, Challenge_T1_C2, Challenge_T1_C3, Challenge_T1_C4, Challenge_T1_C5, Challenge_T1_C6,
    Challenge_T1_C7, Challenge_T1_C8, Challenge_T1_C9, Challenge_T1_C10, Challenge_T1_C11, Challenge_T1_C12,
    Challenge_T1_C13, Challenge_T1_C14,
    Challenge_T2_C1, Challenge_T2_C2, Challenge_T2_C3, Challenge_T2_C4, Challenge_T2_C5, Challenge_T2_C6,
    Challenge_T2_C7, Challenge_T2_C8, Challenge_T2_C9, Challenge_T2_C10, Challenge_T2_C11, Challenge_T2_C12,
    Challenge_T2_C13, Challenge_T2_C14, Challenge_T2_C15,
    Count,
}
