namespace Kestrova;

/// <summary>The kinds of units that missions introduce: not only the infected.</summary>
public enum ZombieType { ROAMER, SURVIVORS, SPRINTER }

/// <summary>A kind of unit, and the missions that introduce it.</summary>
public sealed class GameUnitIntroData
{
    public ZombieType PK;
    public List<Mission>? m_MissionList = [];
    public string smallSpriteName = "";
    public string firstLineKey = "";
    public string secondLineKey = "";
}

/// <summary>All introductions, as their data file lists them.</summary>
public sealed class GameUnitIntroSoData
{
    public List<GameUnitIntroData?>? GameUnitIntroList = [];
}
