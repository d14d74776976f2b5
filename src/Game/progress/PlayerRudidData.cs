namespace Kestrova;

/// A drone that the player owns.
public sealed class PlayerRudidData
{
    public string pk = "";
}
