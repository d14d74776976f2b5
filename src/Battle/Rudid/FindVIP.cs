namespace Kestrova;

/// <summary>On the drone: lets players find VIPs among many units that look alike, by keeping their aim on them.</summary>
public sealed partial class FindVIP : Component
{
    const float AimRadius = 1.5f;
    const float MaxAimDistance = 2500;

    static readonly uint m_FireWeaponMask = Sight.Mask & ~Layers.Mask("TeamAlly");

    /// <summary>The candidates for VIPs. With <see cref="m_randomizeVIP"/>, only some of them become VIPs; else all are.</summary>
    public List<SceneObject> m_allVIPGO = [];

    /// <summary>Seconds for which the aim has to rest on a VIP.</summary>
    public float m_waitTimeToFindVIP;

    /// <summary>How many VIPs there are to find; 0: all.</summary>
    public int m_desiredRandomVIPNo;

    /// <summary>VIPs aren't marked as targets of a challenge before the player finds them.</summary>
    public bool m_isFindVIPMission = true;

    public bool m_allVIPFounds { get; private set; }
    public int m_noOfVIPFound { get; private set; }

    /// <summary>Seconds for which the aim still has to rest on a VIP, despite the name.</summary>
    float m_waitTimeElapsed;

    /// <summary><see cref="m_desiredRandomVIPNo"/>, or the number of all candidates if that is 0.</summary>
    int VIPsToFindCount => m_desiredRandomVIPNo > 0 ? m_desiredRandomVIPNo : m_allVIPGO.Count;

    protected override void OnStarted()
    {
        ResetAllVariables();
        RandomizeAllVIPS();
        Log($"no of vip {m_noOfVIPFound}");
    }

    public void ResetAllVariables()
    {
        m_allVIPFounds = false;
        m_noOfVIPFound = 0;
        m_waitTimeElapsed = m_waitTimeToFindVIP;
    }

    protected override void OnFrame() => RayCastToFindVIP();

    /// <summary>
    /// Marks a VIP on whom the aim has rested for long enough. The time runs on while the aim drifts from one VIP to the next; releasing the mouse
    /// button starts it anew.
    /// </summary>
    public void RayCastToFindVIP()
    {
        if (!Keys.IsHeld(Key.MouseLeft))
            m_waitTimeElapsed = m_waitTimeToFindVIP;
        else if (CanvasHUDMain.PlayerCamera is { } camera)
            LookForVIPs(camera);
    }

    void LookForVIPs(Camera camera)
    {
        var (from, direction) = camera.ToRay(new(Screen.Width / 2, Screen.Height / 2));
        foreach (var hit in Physics.SphereCastAll(from, AimRadius, direction, MaxAimDistance, m_FireWeaponMask))
            if (IsVIP(hit.Object))
                CountAimTime(hit.Object);
    }

    void CountAimTime(SceneObject vip)
    {
        m_waitTimeElapsed -= Time.Delta;
        if (m_waitTimeElapsed <= 0 && vip.Get<UIUnitScript>()?.m_IdentMarker is { IsChallenge: false } mark)
            MarkFound(mark);
    }

    bool IsVIP(SceneObject unit) => (!m_randomizeVIP || m_allRandomVIPGO.Contains(unit))
        && unit.Tag is "Vehicle" or "Soldier" or "Building"
        && TypeInfoScript.UnitTypeOf(unit) is UnitType.VIP or UnitType.VIPBuilding;

    void MarkFound(UIUnitIdentScript mark)
    {
        m_waitTimeElapsed = m_waitTimeToFindVIP;
        m_noOfVIPFound++;
        if (m_randomizeVIP)
            Log($"vip no {m_noOfVIPFound}");

        mark.SetChallengeTarget();
        if (m_noOfVIPFound == VIPsToFindCount)
            ChallengeCompleted();
    }

    public void ChallengeCompleted()
    {
        Log($"All vips found total vip {VIPsToFindCount} found {m_noOfVIPFound}");
        m_allVIPFounds = true;
        MessageManagerScript.IncStatEvent("FindVIPs", VIPsToFindCount, UniqueUnitType.None);
    }

    static void Log(string text) => Game.Current.Log.Note(text);
}
