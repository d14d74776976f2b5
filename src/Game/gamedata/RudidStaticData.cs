namespace Kestrova;

/// A drone of the catalogue.
public class RudidStaticData : IStaticJsonGameData
{
    public string pk = "";
}
