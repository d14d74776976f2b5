namespace Kestrova;

/// Of marks that crowd together only one is shown: see MarkCrowds.
public sealed partial class UIUnitIdentScript
{
    int shownCrowd = 1;

    /// How many units it stands for. None when another mark does so for its own.
    public int Crowd = 1;

    /// Where it belongs, in window pixels, and how far it makes room for another.
    public Vector2 At { get; private set; }
    public Vector2 Aside;

    /// Written below it while it is at the edge.
    public bool IsDistanceShown;

    public float AwayFromAim => Aim is { } aim && m_3dUnitRef is { } unit ? Vector3.Distance(aim, unit.Position) : 0;

    public bool IsInView => m_isOnScreen;
    public bool IsPerson => mark.Icon is null;

    /// Who the player must not miss stands for the others, and whoever does so already.
    public int Rank => (isDecisive ? 8 : 0) + (m_isObjective || m_isChallenge || isAlerted ? 4 : 0) + (IsPerson ? 0 : 2) + (shownCrowd > 0 ? 1 : 0);

    public void ShowCrowd()
    {
        if (Crowd == shownCrowd)
            return;
        shownCrowd = mark.Count = Crowd;
        ShowParts();
    }
}
