using SkiaSharp;

namespace Kestrova;

/// <summary>Nothing in the game uses this. A marker that changes its colour, and warns, when units come near the mission's points.</summary>
public sealed partial class MissionIndicatorScript : Component
{
    public Vector3 regularColor = Vector3.One;
    public Vector3 targetProximityColor = new(1, 0, 0);
    public float detectionRadius = 25;

    /// <summary>True: warns anew whenever more targets come. False: warns once, and flashes as long as any target is near.</summary>
    public bool warnOncePerTarget;

    float m_NearestTargetDistance;
    int m_PrevTargets;
    int m_NumTargets;
    bool hasWarned;

    public float GetDetectionRadius() => detectionRadius;
    public float GetDetectedTargets() => m_NumTargets;

    public void SetTargets(float nearestTargetDistance, int numTargets)
    {
        if (warnOncePerTarget)
            SetTargetsEntered(nearestTargetDistance, numTargets);
        else
            SetTargetsDetected(nearestTargetDistance, numTargets);
    }

    /// <summary>Warns if there are more targets than before.</summary>
    public void SetTargetsEntered(float nearestTargetDistance, int numTargets)
    {
        SetCounts(nearestTargetDistance, numTargets);
        if (m_NumTargets <= m_PrevTargets)
        {
            CalmDown();
            return;
        }

        m_MaxFlashingTime = maxFlashingTime;   // starts with the longest interval
        m_FlashTimer = maxFlashingTime;
        hasWarned = true;
        Paint(targetProximityColor);
        alertSoundScript?.PlaySound();
    }

    /// <summary>Warns once when targets come near, whatever <see cref="warnOncePerTarget"/> says, and not again until all of them have gone.</summary>
    public void SetTargetsDetected(float nearestTargetDistance, int numTargets)
    {
        SetCounts(nearestTargetDistance, numTargets);
        if (m_NumTargets < 1)
        {
            CalmDown();
            return;
        }

        m_MaxFlashingTime = m_NearestTargetDistance > 0 && detectionRadius > 0
            ? m_NearestTargetDistance / detectionRadius * maxFlashingTime
            : 0;
        if (hasWarned)
            return;

        hasWarned = true;
        MessageManagerScript.IncStatEvent("WarningIndicator", 1, UniqueUnitType.None);
        Paint(targetProximityColor);
    }

    void SetCounts(float nearest, int targets)
    {
        m_NearestTargetDistance = nearest;
        m_PrevTargets = m_NumTargets;
        m_NumTargets = targets;
    }

    void CalmDown()
    {
        hasWarned = false;
        m_MaxFlashingTime = 0;
        m_FlashTimer = 0;
        ShowAlert(false);
    }

    /// <summary>Paints the marker, and raises an event with its colour.</summary>
    void ShowAlert(bool isAlert)
    {
        var colour = isAlert ? targetProximityColor : regularColor;
        Paint(colour);
        var r = (byte)(colour.X * 255);
        var g = (byte)(colour.Y * 255);
        var b = (byte)(colour.Z * 255);
        MessageManagerScript.ToggleMissionIndicatorColorEvent(isAlert, new SKColor(r, g, b));
    }

    void Paint(Vector3 colour) => Owner.GetBelow<IColoured>()?.Colour = colour;
}
