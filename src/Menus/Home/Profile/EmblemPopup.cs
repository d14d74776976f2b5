using System.Collections.Immutable;

namespace Kestrova;

/// <summary>Lets players choose the emblem by which others see them.</summary>
[InitializedAtStart]
public sealed class EmblemPopup : PopUpBase
{
    public const string Name = "EmblemPopup_UGUI";
    const int Columns = 4;

    static readonly ImmutableArray<string> emblems =
        ["drone", "star", "soldier", "tank", "helicopter", "boat", "cannon", "rocket", "bomb", "fire", "radar", "zombie"];

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var dialog = o.Add<EmblemPopup>();
        var panel = o.Popup("Label_YourEmblem");
        var grid = panel.Grid(148, 148, columns: Columns);
        foreach (var emblem in emblems)
        {
            var tile = grid.EmptyButton(emblem, ButtonKind.Tile);
            tile.IsChosen = emblem == PersistentDataManager.GetPictureUrl();
            tile.Clicked = () => dialog.Choose(emblem);
            var picture = tile.Owner.Emblem("", 0, 112);
            picture.Owner.Left(18).Top(18);
            DrawEmblem(picture, emblem);
        }

        panel.Answers().Button("Label_Close", key: Key.Escape).Grow().Clicked = () => dialog.OnExit();
    });

    /// <summary>Makes <paramref name="picture"/> show an emblem, which always has the same colours.</summary>
    public static void DrawEmblem(PlayerEmblem picture, string emblem)
    {
        picture.Icon = emblem;
        picture.ColourIndex = emblems.IndexOf(emblem);
    }

    void Choose(string emblem)
    {
        PersistentDataManager.playerData!.Emblem = emblem;
        PersistentDataManager.SavePlayerData();
        HV_Player.Current?.UpdateAttribute("picture_url", emblem, "picture_url");
        MessageManagerScript.OnRefreshPlayerNameEvent();   // makes screens show the new emblem
        OnExit();
    }
}
