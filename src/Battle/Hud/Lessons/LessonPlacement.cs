namespace Kestrova;

/// <summary>
/// Keeps a lesson's plate off the alarm, the crosshair and the enemies. It stands beside the mark that the lesson explains, else at the lower or
/// the upper edge.
/// </summary>
public sealed class LessonPlacement : Component
{
    const float MarkGap = 70;
    const float LineWidth = 400;
    const float EnemyMargin = 24;
    const float AlertGap = 8;

    /// <summary>Canvas units that other plates need at the lower edge.</summary>
    const float BottomMargin = 200;

    /// <summary>Canvas units that other plates need at the right edge.</summary>
    const float RightMargin = 130;

    /// <summary>The mark that the lesson explains.</summary>
    public Rectangle? ExplainedMark { get => field.NullIfDestroyed(); set; }

    Rectangle plate = null!;
    float bottomDistance;
    int chosenIndex;
    Vector2 size;

    /// <summary>Canvas units that other plates need at the upper edge, an alert included.</summary>
    static float TopMargin => CanvasHUDMain.Instance?.AlertBottom + AlertGap ?? 0;

    protected override void OnCreated()
    {
        plate = Get<Rectangle>()!;
        bottomDistance = plate.Bottom ?? BottomMargin;
        plate.Bottom = null;
        plate.Left = 0;
        plate.Top = 0;
        plate.Resized = Place;   // in time for the plate's first picture
        if (ExplainedMark != null)
            GetBelow<Text>()?.Width(LineWidth).Wraps = true;
    }

    protected override void OnAfterFrame() => Place();

    void Place()
    {
        if (plate is not { Size.X: > 0, ParentRectangle: { } window })
            return;   // not laid out yet

        size = plate.Size;
        var places = ExplainedMark is { } mark
            ? GetPlacesBeside(window.FromWindow(mark.ToWindow(mark.Size / 2)), window.Size)
            : GetPlacesAtEdges(window.Size);
        var pointsToAvoid = FindPointsToAvoid(window);
        var coveredCounts = Array.ConvertAll(places, position =>
            IsOverAlarm(position) ? int.MaxValue : pointsToAvoid.Count(point => IsOver(position, point)));
        if (coveredCounts.Min() < coveredCounts[chosenIndex])
            chosenIndex = Array.IndexOf(coveredCounts, coveredCounts.Min());

        plate.Left = places[chosenIndex].X;
        plate.Top = places[chosenIndex].Y;
    }

    Vector2[] GetPlacesAtEdges(Vector2 window)
    {
        var left = (window.X - size.X) / 2;
        return [new(left, window.Y - size.Y - bottomDistance), new(left, TopMargin)];
    }

    /// <summary>Finds places for the plate, from the mark towards the middle of the window: across, along, or both.</summary>
    Vector2[] GetPlacesBeside(Vector2 mark, Vector2 window)
    {
        var offset = (size / 2 + new Vector2(MarkGap)) * new Vector2(mark.X < window.X / 2 ? 1 : -1, mark.Y < window.Y / 2 ? 1 : -1);
        return Array.ConvertAll([new(offset.X, 0), new(0, offset.Y), offset], (Vector2 step) =>
            Vector2.Clamp(mark + step - size / 2, new(Look.HudMargin, TopMargin), window - size - new Vector2(RightMargin, BottomMargin)));
    }

    /// <summary>Finds where the crosshair and all living enemies are.</summary>
    static List<Vector2> FindPointsToAvoid(Rectangle window)
    {
        List<Vector2> points = [window.Size / 2];
        if (MissionManagerScript.Instance is { } mission && CanvasHUDMain.PlayerCamera is { } camera)
            foreach (var enemy in mission.Enemies())
                if (enemy.Get<HealthScript>() is { m_Dead: false })
                {
                    var screenPoint = camera.ToScreen(Sight.MiddleOf(enemy));
                    points.Add(window.FromWindow(new(screenPoint.X, screenPoint.Y)));
                }

        return points;
    }

    /// <summary>Whether the plate would cover the alarm "Missile inbound" if it stood at this position.</summary>
    bool IsOverAlarm(Vector2 position)
    {
        if (CanvasHUDMain.Instance?.FindPart("Header/Alarm") is not { Active: true } alarm)
            return false;

        var other = alarm.Get<Rectangle>()!;
        return position.X < other.Corner.X + other.Size.X && other.Corner.X < position.X + size.X
            && position.Y < other.Corner.Y + other.Size.Y && other.Corner.Y < position.Y + size.Y;
    }

    /// <summary>Whether the plate would cover a point if it stood at this position.</summary>
    bool IsOver(Vector2 position, Vector2 point)
    {
        var margin = new Vector2(EnemyMargin);
        return point == Vector2.Clamp(point, position - margin, position + size + margin);
    }
}
