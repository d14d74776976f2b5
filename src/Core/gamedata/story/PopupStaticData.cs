namespace Kestrova;

/// A message of a story. Nothing makes such records yet.
public sealed class PopupStaticData
{
    public enum EPopupType { None, Ok, OkWithCharacter, YesNo, OkCancel, Count }

    public string pk = "", titleKey = "", textKey = "", typeName = "", spriteName = "";
    public EPopupType type;
}
