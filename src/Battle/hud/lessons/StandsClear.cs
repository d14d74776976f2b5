namespace Kestrova;

/// <summary>
/// Keeps a lesson's plate off the crosshair and the enemies. It stands beside the mark that the lesson explains, else at the lower or the
/// upper edge.
/// </summary>
public sealed class StandsClear : Component
{
    /// <summary>Canvas units: `Gap` between plate and mark, `Line` along a line of the plate's text, `Air` around an enemy.</summary>
    const float Gap = 70, Line = 400, Air = 24;

    /// <summary>Canvas units that other plates need at the edges.</summary>
    const float Top = 172, Bottom = 200, Right = 130;

    /// <summary>The mark that the lesson explains.</summary>
    public Rectangle? Of { get => field.Live(); set; }

    Rectangle plate = null!;
    float aboveEdge;
    int chosen;

    /// <summary>The plate's size in the previous frame. It changes while the words find their lines.</summary>
    Vector2 size;

    protected override void OnCreated()
    {
        plate = Get<Rectangle>()!;
        aboveEdge = plate.Bottom ?? Bottom;
        plate.Bottom = null;
        plate.Left = 0;
        plate.Top = 0;
        if (Of != null)
            GetBelow<Text>()?.Width(Line).Wraps = true;
    }

    protected override void OnAfterFrame()
    {
        if (plate.Above is not { Size.X: > 0 } window)
            return;

        if (plate.Size != size)
        {
            size = plate.Size;
            plate.Left = -window.Size.X;
            return;
        }

        var places = Of is { } mark ? Beside(window.FromWindow(mark.ToWindow(mark.Size / 2)), window.Size) : AtEdges(window.Size);
        var aims = Aims(window);
        var covered = Array.ConvertAll(places, place => aims.Count(aim => IsOver(place, aim)));
        if (covered.Min() < covered[chosen])
            chosen = Array.IndexOf(covered, covered.Min());

        plate.Left = places[chosen].X;
        plate.Top = places[chosen].Y;
    }

    Vector2[] AtEdges(Vector2 window)
    {
        var left = (window.X - size.X) / 2;
        return [new(left, window.Y - size.Y - aboveEdge), new(left, Top)];
    }

    /// <summary>Places for the plate, from the mark towards the middle of the window: across, along, or both.</summary>
    Vector2[] Beside(Vector2 mark, Vector2 window)
    {
        var way = (size / 2 + new Vector2(Gap)) * new Vector2(mark.X < window.X / 2 ? 1 : -1, mark.Y < window.Y / 2 ? 1 : -1);
        return Array.ConvertAll([new(way.X, 0), new(0, way.Y), way], (Vector2 step) =>
            Vector2.Clamp(mark + step - size / 2, new(Look.HudMargin, Top), window - size - new Vector2(Right, Bottom)));
    }

    /// <summary>Where the crosshair and all living enemies are.</summary>
    static List<Vector2> Aims(Rectangle window)
    {
        List<Vector2> aims = [window.Size / 2];
        if (MissionManagerScript.Instance is { } mission && CanvasHUDMain.Eye is { } camera)
            foreach (var enemy in mission.Enemies())
                if (enemy.Get<HealthScript>() is { m_Dead: false } && camera.ToScreen(Sight.MiddleOf(enemy)) is var at)
                    aims.Add(window.FromWindow(new(at.X, at.Y)));

        return aims;
    }

    bool IsOver(Vector2 place, Vector2 aim) => Vector2.Clamp(aim, place - new Vector2(Air), place + size + new Vector2(Air)) == aim;
}
