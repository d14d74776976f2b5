namespace Kestrova;

/// A record of the catalogue that comes from a row of a data file.
public interface IStaticJsonGameData
{
    /// Throws a FormatException for a row that makes no sense.
    void SetUpJsonData(RudidGameData data);
}
