namespace Kestrova;

/// A mission of the catalogue.
public class MissionStaticData : IStaticJsonGameData
{
    public string pk = "";
}
