namespace Kestrova;

/// A part of the save with a key.
public abstract class BasePlayerData
{
    public string pk = "";
}
