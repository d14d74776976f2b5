namespace Kestrova;

/// Nothing in the game uses this. A message of a story.
public sealed class PopupStaticData
{
    public enum EPopupType { None, Ok, OkWithCharacter, YesNo, OkCancel, Count }

    public string pk = "", titleKey = "", textKey = "", typeName = "", spriteName = "";
    public EPopupType type;
}
