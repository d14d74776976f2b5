namespace Kestrova;

/// <summary>Keeps marks from hiding each other and the units below them: of marks that crowd together one stays, and says how many it stands for.</summary>
public sealed class MarkGrouping : Component
{
    const float UpdateInterval = 0.2f;

    /// <summary>Canvas units between marks of one side in view.</summary>
    const float DistanceInView = 20;

    /// <summary>Canvas units between marks of one side at the edge, where arrows and distances need room.</summary>
    const float DistanceAtEdge = 110;

    /// <summary>Canvas units between marks of two sides at the edge that show no distance.</summary>
    const float MinMarkDistance = 46;

    /// <summary>Canvas units between marks of two sides at the edge, if one of them may show its distance.</summary>
    const float MinLabelledMarkDistance = 84;

    /// <summary>Marks that look for room at the edge may come nearer to others by this factor.</summary>
    const float MinDistanceShare = 0.9f;

    /// <summary>Tab leads to units that were in view within these seconds only after all others.</summary>
    const float RecentlySeenTime = 10;

    /// <summary>Vehicles at the edge that show their distance. Nobody could read more numbers.</summary>
    const int MaxDistanceLabels = 4;

    static readonly float[] steps = [0, 1, -1, 2, -2];

    readonly List<UIUnitIdentScript> visibleMarks = [];
    readonly List<UIUnitIdentScript> leaders = [];

    protected override void OnCreated() => Every(UpdateInterval, GroupMarks);

    /// <summary>The mark at the edge to which Tab leads: that of the nearest enemy out of the picture.</summary>
    public static UIUnitIdentScript? NextEdgeMark => CanvasHUDMain.Instance?.Marks
        .Where(mark => mark is { IsInView: false, IsShown: true, CrowdSize: > 0, Side: UnitSide.Enemy or UnitSide.Infected })
        .MinBy(mark => (GetRecentSighting(mark), mark.DistanceToAim));

    /// <summary>The time at which a unit was last in view; 0 if that is long ago, so that such units come first.</summary>
    static float GetRecentSighting(UIUnitIdentScript mark) => Time.Now - mark.SeenAt < RecentlySeenTime ? mark.SeenAt : 0;

    protected override void OnFrame()
    {
        if (Time.Scale > 0 && PlayedMission.GetMissionState() is MissionState.InProgress or MissionState.FTUE && Keys.TakePress(Key.Tab))
            NextEdgeMark?.GoThere();
    }

    void GroupMarks()
    {
        if (CanvasHUDMain.Instance is not { } hud || CanvasHUDMain.PlayerCamera is not { } camera)
            return;

        visibleMarks.Clear();
        leaders.Clear();
        foreach (var mark in hud.Marks)
            if (mark is { IsShown: true, m_3dUnitRef: not null })   // a match clears its units away while the HUD is still there
                visibleMarks.Add(mark);

        visibleMarks.Sort(CompareMarks);
        var scale = Game.Current.Canvases.Scale;
        foreach (var mark in visibleMarks)
        {
            mark.CrowdSize = 1;
            if (LeaderOf(mark, camera, scale) is { } other)
            {
                other.CrowdSize += 1;
                mark.CrowdSize = 0;
            }
            else
            {
                mark.EdgeOffset = mark.IsInView ? default : FindRoom(mark, scale);
                leaders.Add(mark);
            }
        }

        foreach (var mark in visibleMarks)
            mark.ShowCrowd();

        ChooseDistanceLabels();
    }

    /// <summary>Puts marks of a higher rank first, and of equal ones those that are higher in the window.</summary>
    static int CompareMarks(UIUnitIdentScript one, UIUnitIdentScript other) =>
        one.Rank == other.Rank ? one.WindowPosition.Y.CompareTo(other.WindowPosition.Y) : other.Rank.CompareTo(one.Rank);

    void ChooseDistanceLabels()
    {
        leaders.RemoveAll(static mark => mark.IsInView || mark.IsPerson);
        leaders.Sort(static (one, other) => one.DistanceToAim.CompareTo(other.DistanceToAim));
        for (var i = 0; i < leaders.Count; i++)
            leaders[i].IsDistanceShown = i < MaxDistanceLabels;
    }

    UIUnitIdentScript? LeaderOf(UIUnitIdentScript mark, Camera camera, float scale)
    {
        foreach (var leader in leaders)
            if (IsCrowded(leader, mark, camera, scale))
                return leader;

        return null;
    }

    /// <summary>Finds a free place at the edge for a mark: its own, or one or two steps to either side along the edge.</summary>
    Vector2 FindRoom(UIUnitIdentScript mark, float scale)
    {
        if (IsFree(mark, mark.EdgeOffset, scale))
            return mark.EdgeOffset;

        var middle = new Vector2(Screen.Width, Screen.Height) / 2;
        var offset = Vector2.Abs((mark.WindowPosition - middle) / middle);
        var along = MinMarkDistance * scale * (offset.X > offset.Y ? Vector2.UnitY : Vector2.UnitX);
        foreach (var step in steps)
            if (IsFree(mark, along * step, scale))
                return along * step;

        return default;
    }

    bool IsFree(UIUnitIdentScript mark, Vector2 offset, float scale)
    {
        foreach (var other in leaders)
        {
            if (other.IsInView)
                continue;

            var minDistance = mark.IsPerson && other.IsPerson ? MinMarkDistance : MinLabelledMarkDistance;
            var distance = Vector2.Distance(other.WindowPosition + other.EdgeOffset, mark.WindowPosition + offset);
            if (distance < minDistance * scale * MinDistanceShare)
                return false;
        }

        return true;
    }

    /// <summary>True when a mark should join the leader's. In view only people join, and only where one mark would cover the other person.</summary>
    static bool IsCrowded(UIUnitIdentScript leader, UIUnitIdentScript mark, Camera camera, float scale)
    {
        if (leader.Side != mark.Side || leader.IsInView != mark.IsInView)
            return false;

        var aside = MathF.Abs(mark.WindowPosition.X - leader.WindowPosition.X) / scale;
        var below = MathF.Abs(mark.WindowPosition.Y - leader.WindowPosition.Y) / scale;
        if (!mark.IsInView)
            return aside < DistanceAtEdge && below < DistanceAtEdge;

        if (!leader.IsPerson || !mark.IsPerson || aside >= DistanceInView)
            return false;

        var heightAboveFeet = (camera.ToScreen(mark.m_3dUnitRef!.Position).Y - mark.WindowPosition.Y) / scale;
        return below < DistanceInView + heightAboveFeet;
    }
}
