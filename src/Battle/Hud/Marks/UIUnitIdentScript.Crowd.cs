namespace Kestrova;

/// <summary>Of marks that crowd together only one is shown: see <see cref="MarkGrouping"/>.</summary>
public sealed partial class UIUnitIdentScript
{
    int shownCrowdSize = 1;

    /// <summary>How many units the mark stands for. 0 when another mark stands for this unit.</summary>
    public int CrowdSize = 1;

    /// <summary>Where the mark belongs, in window pixels.</summary>
    public Vector2 WindowPosition { get; private set; }

    /// <summary>Window pixels by which the mark makes room for another.</summary>
    public Vector2 EdgeOffset;

    /// <summary>Whether the distance is written below the mark while it is at the edge.</summary>
    public bool IsDistanceShown;

    public float DistanceToAim => Aim is { } aim && m_3dUnitRef is { } unit ? Vector3.Distance(aim, unit.Position) : 0;

    public bool IsInView => m_isOnScreen;
    public bool IsPerson => mark.Icon is null;

    /// <summary>
    /// The mark with the highest rank stands for the others. First come units that are about to lose the mission, then objectives, challenges
    /// and units with a warning, then vehicles, then marks that are shown already.
    /// </summary>
    public int Rank => (isAboutToCauseLoss ? 8 : 0) + (m_isObjective || m_isChallenge || isAlerted ? 4 : 0) + (IsPerson ? 0 : 2) + (shownCrowdSize > 0 ? 1 : 0);

    public void ShowCrowd()
    {
        if (CrowdSize == shownCrowdSize)
            return;

        shownCrowdSize = CrowdSize;
        mark.Count = CrowdSize;
        ShowParts();
    }
}
