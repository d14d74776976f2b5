namespace Kestrova;

/// <summary>A soldier on the ridge of a roof. It stands and fires there, and falls with the house.</summary>
public sealed class RoofSoldier : Component
{
    const float CheckInterval = 0.5f;

    /// <summary>Metres to each side of the middle within which the roof's height is measured: no chimney stands there.</summary>
    const float RidgeHalfWidth = 0.4f;

    SceneObject? roof { get => field.NullIfDestroyed(); set; }

    public bool IsOnRoof => roof != null;

    /// <summary>Chooses a house in good condition on which nobody is, and for which no helicopter comes. Null if there is none.</summary>
    public static SceneObject? ChooseRoof()
    {
        var all = Scene.FindAllByTag("Building").FindAll(house => IsInGoodCondition(house) && MeasureRidge(house) > 0 && !IsTaken(house));
        return all.Count == 0 ? null : all[Game.Current.Random.Next(all.Count)];
    }

    static bool IsInGoodCondition(SceneObject house) =>
        house.Get<HealthScript>() is { m_Dead: false } health && health.m_Health > health.m_HealthMax / 2;

    static bool IsTaken(SceneObject house) =>
        Scene.GetAll<AssaultFlight>().Exists(flight => flight.Roof == house) || Scene.GetAll<RoofSoldier>().Exists(man => man.roof == house);

    /// <summary>Measures the height of a house's ridge in metres; 0 without a ridge.</summary>
    public static float MeasureRidge(SceneObject house) => house.GetBelow<Model>()?.Mesh is { } mesh
        ? mesh.Vertices.Where(corner => MathF.Abs(corner.Position.X) < RidgeHalfWidth).Select(corner => corner.Position.Y).DefaultIfEmpty().Max()
        : 0;

    public void StandOn(SceneObject house, Vector3 position)
    {
        roof = house;
        Get<AgentPathFollowScript>()?.DeactivateAgent();
        Get<NavAgent>()?.On = false;
        Owner.WarpTo(position);
        Every(CheckInterval, CheckRoof);
    }

    protected override void OnDisabled()
    {
        roof = null;
        CancelCalls();
    }

    void CheckRoof()
    {
        Get<NavAgent>()?.On = false;   // nobody sends the soldier elsewhere
        if (roof?.Get<HealthScript>() is not { m_Dead: false })
            Owner.KillBy(Owner);
    }
}
