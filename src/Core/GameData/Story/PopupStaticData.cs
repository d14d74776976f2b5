namespace Kestrova;

/// <summary>Nothing in the game uses this. A message of a story.</summary>
public sealed class PopupStaticData
{
    public enum EPopupType { None, Ok, OkWithCharacter, YesNo, OkCancel, Count }

    public string pk = "";
    public string titleKey = "";
    public string textKey = "";
    public string typeName = "";
    public string spriteName = "";
    public EPopupType type;
}
