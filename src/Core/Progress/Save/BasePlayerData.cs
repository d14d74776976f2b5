namespace Kestrova;

/// <summary>A part of the save with a key.</summary>
public abstract class BasePlayerData
{
    public string pk = "";
}
