namespace Engine;

/// <summary>Moves all agents of a game, so that they don't walk through each other.</summary>
sealed partial class Crowd(NavigationWorld world)
{
    /// <summary>Metres around a changed place: things at its edge take room away there, too.</summary>
    const float ReplanMargin = 1;

    /// <summary>Frames between two looks ahead of the same agent.</summary>
    const int LookAheadInterval = 16;

    readonly List<NavAgent> agents = [];
    readonly CrowdGrid grid = new();
    Walker[] walkers = new Walker[64];
    int lastPlannedIndex;
    int frame;
    float maxRadius;   // of all walkers

    public int Count => agents.Count;

    public void Add(NavAgent agent) => agents.Add(agent);
    public void Remove(NavAgent agent) => agents.Remove(agent);

    /// <summary>
    /// Call it when the map has changed. Agents that want to pass there plan again, as do those that had found no way. An agent without
    /// room to stand steps out.
    /// </summary>
    public void Replan(Bounds? changedArea)
    {
        foreach (var agent in agents)
        {
            agent.isStale |= changedArea is not { } area || agent.plannedPath.Status != PathStatus.Complete
                || agent.Passes(area);
            if (!agent.IsVehicle && changedArea?.Grown(ReplanMargin).Contains(agent.Position) == true)   // vehicles can't step
                agent.StepOut();
        }
    }

    public void Step(float seconds)
    {
        world.PlanSome(agents, ref lastPlannedIndex);
        if (seconds <= 0)
            return;

        frame++;
        if (walkers.Length < agents.Count)
            walkers = new Walker[agents.Count * 2];

        maxRadius = 0;
        longVehicles.Clear();
        for (var i = 0; i < agents.Count; i++)
        {
            walkers[i] = CreateWalker(agents[i], i);
            maxRadius = MathF.Max(maxRadius, walkers[i].Radius);
            if (walkers[i].IsLong)
                longVehicles.Add(i);
        }

        grid.Fill(walkers.AsSpan(0, agents.Count));
        for (var i = 0; i < agents.Count; i++)
            if (walkers[i].IsSqueezing)
                walkers[i].ChosenVelocity = walkers[i].DesiredVelocity;
            else if ((frame + i) % 2 == 0 && (walkers[i].DesiredVelocity != default || walkers[i].Velocity != default))
                walkers[i].ChosenVelocity = ChooseVelocity(i);   // each walker chooses anew in every second frame

        for (var i = 0; i < agents.Count; i++)
            Move(agents[i], ref walkers[i], seconds);

        for (var i = 0; i < agents.Count; i++)
        {
            var push = walkers[i].IsCrowded ? GetPush(i) : default;
            if (push != default)
                Shift(i, push);
        }

        SeparateHulls();
        for (var i = 0; i < agents.Count; i++)
            ApplyTo(agents[i], walkers[i], seconds);
    }

    void Shift(int index, Vector2 offset) =>
        walkers[index].Position = world.MeshFor(agents[index]).Step(walkers[index].Position, offset, agents[index].Areas);

    Walker CreateWalker(NavAgent agent, int index)
    {
        agent.positionBeforeMove = agent.Position;
        var wish = agent.GetDesiredVelocity(world.MeshFor(agent), looksAhead: (frame + index) % LookAheadInterval == 0);
        return new()
        {
            Position = agent.positionBeforeMove, Velocity = new(agent.Velocity.X, agent.Velocity.Z), DesiredVelocity = wish,
            Speed = MathF.Max(agent.Speed, 0.1f), Radius = agent.Radius, YieldLevel = agent.YieldLevel,
            IsSqueezing = agent.isSqueezing, ChosenVelocity = agent.avoidanceVelocity ?? wish, FrontOffset = GetFrontOffset(agent),
        };
    }

    /// <summary>Moves an agent. Walkers change their speed gradually, and vehicles drive only where they point.</summary>
    void Move(NavAgent agent, ref Walker walker, float seconds)
    {
        var change = walker.ChosenVelocity - walker.Velocity;
        var max = agent.Acceleration * seconds;
        var length = change.Length();
        walker.Velocity = length > max ? walker.Velocity + change * (max / length) : walker.ChosenVelocity;
        if (walker.Velocity == default)
            return;

        var step = walker.Velocity;
        if (agent.IsVehicle && agent.TurnSpeed > 0)
        {
            var forward = agent.Owner.Forward;
            var ahead = new Vector2(forward.X, forward.Z);
            step = ahead * MathF.Max(0, Vector2.Dot(step, ahead));
        }

        walker.Position = world.MeshFor(agent).Step(walker.Position, step * seconds, agent.Areas);
    }

    static void ApplyTo(NavAgent agent, in Walker walker, float seconds)
    {
        var movement = walker.Position - agent.positionBeforeMove;
        agent.UpdateBlocked(walker.DesiredVelocity, new(movement.X, movement.Z), seconds);
        agent.avoidanceVelocity = walker.ChosenVelocity == walker.DesiredVelocity ? null : walker.ChosenVelocity;
        agent.Velocity = new(walker.Velocity.X, movement.Y / seconds, walker.Velocity.Y);
        if (movement == default && walker.Velocity == default)
            return;

        if (agent.TurnSpeed > 0 && walker.Velocity.LengthSquared() > 0.01f)
            agent.Turn(walker.Velocity, agent.TurnSpeed * seconds);

        if (movement != default)
            agent.Position = walker.Position;
    }
}
