namespace Kestrova;

/// <summary>What the player's touches, drags and fire button do.</summary>
public sealed partial class PlayerRudidControllerScript
{
    /// <summary>Tells where the finger drags, as shares of the screen from its lower left corner. Nothing listens.</summary>
    public static readonly Signal<Vector3> OnDragePos = new();

    /// <summary>Seconds after the start of a drag in which a finger that meets a target marks that instead.</summary>
    public float m_DragOverrideTime = 0.25f;

    float m_DragStartTime;
    Vector3 m_DragPos;

    /// <summary>A smoothed position that glides after <see cref="m_DragPos"/>. The aim moves while the two differ.</summary>
    Vector3 m_LastDragPos;

    /// <summary>This touch released flares; it fires nothing else.</summary>
    bool m_FiredCountermeasure;

    void ListenToPlayer()
    {
        Listen(MessageManagerScript.InputTouchEventList, OnInputTouch);
        Listen(MessageManagerScript.InputTouchHoldEventList, OnInputTouchHold);
        Listen(MessageManagerScript.InputTouchEndEventList, (_, _) => m_LastSalvoTarget = null);
        Listen(MessageManagerScript.InputDragStartEventList, OnInputDragStart);
        Listen(MessageManagerScript.InputDragEventList, OnInputDrag);
        Listen(MessageManagerScript.PlayerFireWeaponEventList, OnPlayerFireWeapon);
        Listen(MessageManagerScript.PlayerStopFiringWeaponEventList, () => m_WeaponController.OnStopFiringWeapon());
    }

    void OnInputTouch(int finger, Vector3 position)
    {
        m_FiredCountermeasure = CheckToFireCountermeasures(position);
        OnInputTouchHold(finger, position);
    }

    void OnInputTouchHold(int finger, Vector3 position)
    {
        if (m_FiredCountermeasure || m_CurrentRudidWeapon is not { m_FireOnHold: true } weapon)
            return;

        if (weapon.m_SalvoOnRelease)
            SalvoCurrentWeapon(position);   // only marks a target
        else
            FireCurrentWeapon(position);
    }

    static Vector3 ShareOfScreen(Vector3 position) => new(position.X / Screen.Width, 1 - position.Y / Screen.Height, 0);

    void OnInputDragStart(int finger, Vector3 position)
    {
        if (!IsPlaying)
            return;

        m_DragStartTime = Time.Now;
        m_DragPos = ShareOfScreen(position);
        m_LastDragPos = m_DragPos;
    }

    void OnInputDrag(int finger, Vector3 position)
    {
        if (!IsPlaying)
            return;

        m_DragPos = ShareOfScreen(position);
        if (m_CurrentRudidWeapon is { m_FireOnHold: true, m_SalvoOnRelease: true }
            && Time.Now - m_DragStartTime < m_DragOverrideTime && FindBestWeaponTarget(position) != null)
        {
            MessageManagerScript.InputDragWaitOverrideEvent(cancel: true);   // ends the drag
            m_LastDragPos = m_DragPos;
        }

        OnDragePos.Raise(m_DragPos);
    }

    /// <summary>Sent in each frame in which the view is to stand still.</summary>
    [Message] void OnFireModeStart() => m_LastDragPos = m_DragPos;
    [Message] void OnFireModeEnd() => m_WeaponController.OnStopFiringWeapon();

    /// <summary>Fires the chosen weapon. A hidden drone can be seen from then on. A gun that is too hot complains, and fires once it has cooled.</summary>
    public void PullTrigger()
    {
        Get<RudidStealthFunctionality>()?.ActivateVulnerability();
        if (IsOverheated)
            AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.OverHeat_error);

        MessageManagerScript.PlayerFireWeaponEvent();
    }

    void OnPlayerFireWeapon()
    {
        if (m_CurrentRudidWeapon is { m_SalvoOnRelease: true } weapon)
            StartSalvo(weapon);
        else if (m_CurrentRudidWeapon is not ({ m_FireOnTouch: true } or { m_FireOnHold: true }))
            m_WeaponController.OnFireWeapon();
    }

    /// <summary>Fires at the point under the finger.</summary>
    void FireCurrentWeapon(Vector3 position)
    {
        var (from, direction) = m_Camera!.ToRay(new(position.X, position.Y));
        if (Physics.Raycast(from, direction, out var hit, MaxAimDistance, targetLayers))
            m_WeaponController.OnFireWeaponPosition(hit.Point);

        m_CurrentRudidWeapon!.m_IsFiring = true;
    }
}
