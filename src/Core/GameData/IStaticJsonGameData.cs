namespace Kestrova;

/// <summary>A record of the catalogue that comes from a row of a data file.</summary>
public interface IStaticJsonGameData
{
    /// <summary>Throws a FormatException for a row that makes no sense.</summary>
    void SetUpJsonData(RudidGameData data);
}
