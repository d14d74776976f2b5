namespace Kestrova;

/// <summary>A hint on the loading screen: its texts and the picture behind it.</summary>
public sealed class LoadingBackgrounds
{
    /// <summary>The picture; empty for a picture of the mission's place.</summary>
    public string spriteName = "";

    public string titleKey = "";
    public string bodyKey = "";

    /// <summary>Replaces "{0}" in the text.</summary>
    public string name = "";

    /// <summary>The class of weapon that the hint is about. Only players who carry such a weapon see the hint.</summary>
    public string weapon = "";

    public bool FitsCarriedWeapons => weapon == "" || (PersistentDataManager.playerData != null
        && FlightHints.Weapons.Exists(carried => $"{carried.type}" == weapon));

    /// <summary>The shipped hints. The loading screen refers to them by their index.</summary>
    public static List<LoadingBackgrounds> All =>
        HVJsonHelper.Deserialize<List<LoadingBackgrounds>>(Resources.Text("loading.json")) ?? [];
}
