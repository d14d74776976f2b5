namespace Kestrova;

public enum ZombieType { ROAMER, SURVIVORS, SPRINTER }

/// A kind of unit, and the missions that introduce it.
public sealed class GameUnitIntroData
{
    public ZombieType PK;
    public List<Mission>? m_MissionList = [];
    public string smallSpriteName = "", firstLineKey = "", secondLineKey = "";
}

public sealed class GameUnitIntroSoData
{
    public List<GameUnitIntroData?>? GameUnitIntroList = [];
}
