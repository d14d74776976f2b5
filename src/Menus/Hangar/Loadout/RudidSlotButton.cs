namespace Kestrova;

/// <summary>A button that shows the drone in use, and leads to the choice of another. It has nothing to do with weapon slots.</summary>
public sealed class RudidSlotButton : Component
{
    LatePicture m_RudidIcon = null!;
    Text m_RudidNameText = null!;
    Text m_Rating = null!;

    public static RudidSlotButton Build(SceneObject o)
    {
        var tile = o.EmptyButton("Drone", ButtonKind.Tile).Height(330);
        tile.Clicked = () => CanvasMenuHanger.Instance?.SwitchToRudidSelectScreen();
        return tile.Owner.Add<RudidSlotButton>(button =>
        {
            button.m_RudidIcon = tile.Owner.LatePicture().Left(12).Top(12).Right(12).Height(216);
            button.m_RudidNameText = tile.Owner.Text("", Font.Large).Left(20).Bottom(48);
            button.m_Rating = tile.Owner.Text("", Font.Small, Look.SecondaryText).Left(20).Right(20).Bottom(16);
        });
    }

    public void Init(RudidStaticData drone)
    {
        m_RudidIcon.Path = drone.GetPicturePath();
        m_RudidNameText.Value = drone.nameKey;
        m_Rating.Value = drone.FormatRatingAndChapters();
    }
}
