namespace Kestrova;

/// <summary>
/// A building that breaks in stages and at last collapses: what stands becomes a ruin, a part of it topples, and dust
/// covers each change.
/// </summary>
public sealed class DestructibleBuildingScript : DeathListener
{
    const float DustCameraOffset = 25;
    const float SecondShakeDelay = 1;

    /// <summary>The building's looks from whole to ruined. With fewer than two, nothing is left of it in the end.</summary>
    public List<SceneObject> DamageStages = [];

    /// <summary>The piece that falls.</summary>
    public SceneObject? m_ToppleBuildingRef { get => field.NullIfDestroyed(); set; }

    /// <summary>The model whose colours the falling piece takes.</summary>
    public SceneObject? m_ToppleLODRef { get => field.NullIfDestroyed(); set; }
    public float m_InitialFallVelocity = -1;
    public float m_RigidbodyMass = 1000;

    public Template? m_CoverEffectPrefab;

    /// <summary>Moves the dust towards the camera, so that it hides the building.</summary>
    public bool m_CamProjectCoverEffect = true;
    public float m_CameraShakeMagnitude = 2.5f;

    int shownStage;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_Health?.DamageTakenEventList += ShowDamage;
        ShowStage(0);
        PoolManagerScript.PrefillObjectsIntoPool(m_CoverEffectPrefab, 1);
        if (m_ToppleBuildingRef is not { } piece)
            return;

        var body = piece.GetOrAdd<Body>();
        body.Mass = m_RigidbodyMass;
        body.IsKinematic = true;
        if (piece.Get<Model>() is { } model && m_ToppleLODRef?.Get<Model>() is { } original)
        {
            model.Tint = original.Tint;
            model.Burnt = original.Burnt;
            model.Heat = original.Heat;
        }

        piece.Active = false;
    }

    void ShowStage(int newStage)
    {
        shownStage = newStage;
        for (var stage = 0; stage < DamageStages.Count; stage++)
            DamageStages[stage].Active = stage == newStage;
    }

    /// <summary>Shows the stage that suits the health. The last one is for the collapse.</summary>
    void ShowDamage(float healthFraction)
    {
        var stage = Math.Min((int)((1 - healthFraction) * (DamageStages.Count - 1)), DamageStages.Count - 2);
        if (healthFraction <= 0 || stage <= shownStage)
            return;

        ShowStage(stage);
        RaiseDust(Get<Collider>()?.Bounds.Centre ?? Position);
    }

    protected override void OnDied(SceneObject killer, bool isSuicide)
    {
        if (DamageStages.Count > 1)
            ShowStage(DamageStages.Count - 1);
        else
            foreach (var model in Owner.GetAllBelow<Model>())
                model.On = false;

        Topple();
        var dustPosition = Position;
        foreach (var wall in Owner.GetAllBelow<Collider>())
        {
            dustPosition = wall.Bounds.Centre;
            wall.On = false;
        }

        var killingWeapon = killer.Get<TypeInfoScript>()?.m_WeaponType;
        if (killingWeapon is not (WeaponType.Bomb_AirStrike or WeaponType.Bomb_SOLCannon))
            RaiseDust(dustPosition);   // strikes from the sky bring their own dust
    }

    void Topple()
    {
        if (m_ToppleBuildingRef is not { } piece)
            return;

        piece.Active = true;
        if (piece.Get<Model>() is { } model)
            model.On = true;

        var body = piece.Get<Body>()!;
        body.IsKinematic = false;
        body.Wake();
        body.Velocity = new(0, m_InitialFallVelocity, 0);
        ToppleCameraShake();
        After(SecondShakeDelay, ToppleCameraShake);
    }

    void ToppleCameraShake() => MessageManagerScript.CameraShakeEvent(m_CameraShakeMagnitude);

    void RaiseDust(Vector3 position)
    {
        if (m_CamProjectCoverEffect && Game.Current.Drawing.Cameras is [var camera, ..])
            position += Vector3.Normalize(camera.Position - position) * DustCameraOffset;

        PoolManagerScript.FindPooledObject(m_CoverEffectPrefab, position, Quaternion.Identity);
    }
}
